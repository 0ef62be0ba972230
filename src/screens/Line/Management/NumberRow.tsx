import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';

import { Card, Row } from '#/components/Card';
import { space } from '#/components/theme';

/** A number on a card of its own. */
export const NumberRow = (props: ComponentProps<typeof Row>) => (
  <Card style={styles.card}>
    <Row {...props} />
  </Card>
);

const styles = StyleSheet.create({ card: { paddingVertical: space.xs } });
