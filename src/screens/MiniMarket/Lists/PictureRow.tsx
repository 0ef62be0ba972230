import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { Card, Row } from '#/components/Card';
import { Picture } from '#/components/pictures/Picture';
import { radius, space } from '#/components/theme';
import type { IconName } from '#/images/icons';

interface Props {
  picture?: string;
  /** The icon in place of a missing picture. */
  otherwise?: IconName;
  title: string;
  subtitle?: string;
  right?: ReactNode;
  onPress?: () => void;
}

/** A card as wide as the screen: a small picture and a name. */
export const PictureRow = ({ picture, otherwise = 'cart', ...row }: Props) => (
  <Card style={styles.card}>
    <Row
      {...row}
      left={<Picture source={picture} otherwise={otherwise} style={styles.picture} />}
    />
  </Card>
);

const styles = StyleSheet.create({
  card: { paddingVertical: space.xs, paddingLeft: space.m },
  picture: { width: 56, height: 56, borderRadius: radius.m },
});
