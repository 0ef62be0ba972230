import { Image, type ImageStyle } from 'expo-image';
import { useState } from 'react';
import { type StyleProp, StyleSheet, View } from 'react-native';

import type { IconName } from '#/images/icons';
import { concatImageURL } from '#/utils/pictures';
import { Icon } from './Icon';
import { colors } from './theme';

interface Props {
  /** The object-storage key of the picture, or its full address. */
  source?: string | null;
  /** What the picture shows; without it the picture is decoration. */
  label?: string;
  /** Stands in for a picture that is missing or cannot be loaded. */
  otherwise?: IconName;
  fit?: 'cover' | 'contain';
  style?: StyleProp<ImageStyle>;
}

/** A picture that the back end names by its key. */
export function Picture({ source, label, otherwise = 'gift', fit = 'cover', style }: Props) {
  const [failed, setFailed] = useState<string>();
  if (!source || failed === source) {
    const { width } = StyleSheet.flatten(style) ?? {};
    const size = typeof width === 'number' ? Math.min(Math.max(width / 2, 24), 48) : 24;
    return (
      <View
        style={[
          { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.accentSoft },
          style,
        ]}
      >
        <Icon name={otherwise} size={size} color={colors.accent} />
      </View>
    );
  }
  const uri = /^(https?|data|file|blob):/.test(source) ? source : concatImageURL(source);
  return (
    <Image
      source={{ uri }}
      contentFit={fit}
      transition={150}
      aria-label={label}
      aria-hidden={!label}
      onError={() => setFailed(source)}
      style={style}
    />
  );
}
