import { Image, type ImageStyle } from 'expo-image';
import { useState } from 'react';
import { type StyleProp, StyleSheet, View } from 'react-native';

import { usePalette } from '#/components/theme';
import type { IconName } from '#/images/icons';
import { concatImageURL } from '#/utils/pictureAddress';
import { Icon } from './Icon';

interface Props {
  /** The object-storage key of the picture, or its full address. */
  source?: string | null;
  /** What the picture shows; without it the picture is decoration. */
  label?: string;
  /** The icon in place of a picture that is missing or can't be loaded. */
  otherwise?: IconName;
  fit?: 'cover' | 'contain';
  /** Called with the size once the picture shows, or without a size when it can't be loaded. */
  onShown?: (size?: { width: number; height: number }) => void;
  style?: StyleProp<ImageStyle>;
}

const addressOf = (source: string) =>
  /^(https?|data|file|blob):/.test(source) ? source : concatImageURL(source);

/** Fetches pictures that will show soon. */
export const preloadPictures = (sources: string[]) =>
  void Image.prefetch(sources.map(addressOf)).catch(() => {});

/** A picture that the back end names by its key. */
export function Picture(props: Props) {
  const { source, label, otherwise = 'gift', fit = 'cover', onShown, style } = props;
  const colors = usePalette();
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
  const address = addressOf(source);
  return (
    <Image
      source={{ uri: address }}
      // A picture from the web stays cached, so that it shows at once when a list scrolls back to it. A file of
      // the phone may be the photo of a document, and must leave no copy on the disk.
      cachePolicy={/^https?:/.test(address) ? 'memory-disk' : 'memory'}
      contentFit={fit}
      transition={150}
      aria-label={label}
      aria-hidden={!label}
      onLoad={({ source: size }) => onShown?.(size)}
      onError={() => {
        setFailed(source);
        onShown?.();
      }}
      style={style}
    />
  );
}
