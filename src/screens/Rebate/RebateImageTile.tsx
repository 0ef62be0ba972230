import { StyleSheet, View } from 'react-native';

import { Touchable } from '#/components/Button';
import { FieldError } from '#/components/fields/FieldError';
import { Spinner } from '#/components/lists/Spinner';
import { Icon } from '#/components/pictures/Icon';
import { Picture } from '#/components/pictures/Picture';
import { Text } from '#/components/Text';
import { colors, radius, space } from '#/components/theme';
import { useText } from '#/hooks/useText';
import { FacePicture, VerifyPicture } from '#/images/Illustrations';
import { type RebatePickedImage, type Slot, slots } from './proofs';

interface Props {
  slot: Slot;
  picture?: RebatePickedImage;
  /** Shown when the picture is missing. */
  error?: string;
  disabled?: boolean;
  /** The picture is on its way. */
  busy?: boolean;
  onPress: () => void;
}

/** One of the pictures that prove the user's identity. Shows an example until the picture is chosen. */
export function RebateImageTile({ slot, picture, error, disabled, busy, onPress }: Props) {
  const translate = useText();
  const Example = slot === 'selfie_image' ? FacePicture : VerifyPicture;
  return (
    <View style={styles.field}>
      <Text tx={slots[slot]} preset="label" />
      <View>
        <Touchable
          label={[translate(slots[slot]), error].filter(Boolean).join(', ')}
          disabled={disabled}
          onPress={onPress}
          style={styles.tile}
        >
          {picture ? (
            <Picture
              source={picture.uri}
              fit="contain"
              otherwise="picture"
              style={styles.picture}
            />
          ) : (
            <Example width={160} height={130} />
          )}
          <View style={styles.sign}>
            <Icon name={picture ? 'refresh' : 'camera'} size={20} color={colors.accent} />
          </View>
        </Touchable>
        {/* Outside the tile, which is pale while it is disabled. */}
        {busy && <Spinner style={styles.sign} />}
      </View>
      <FieldError text={error} />
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: 6 },
  tile: {
    height: 156,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: radius.m,
    backgroundColor: colors.field,
  },
  picture: { width: '100%', height: '100%' },
  sign: {
    position: 'absolute',
    right: space.s,
    bottom: space.s,
    padding: space.s,
    borderRadius: radius.pill,
    backgroundColor: colors.surface,
  },
});
