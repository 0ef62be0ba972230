import { useEffect, useRef, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Button, IconButton } from '#/components/Button';
import { Spinner } from '#/components/lists/Spinner';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { colors, radius, space } from '#/components/theme';
import { useText } from '#/hooks/useText';
import type { IconName } from '#/images/icons';
import { watchAppState } from '#/platform/appState';
import {
  CameraFrame,
  type CameraHandle,
  isCameraAllowed,
  mayUseCamera,
  readsBarcodes,
} from '#/platform/CameraFrame';
import { openPhoneSettings } from '#/platform/pictures';

interface Props {
  title?: string;
  /** Tells the user what to hold into the frame. */
  text: string;
  /** Shown under `text`. */
  note?: string;
  leaveIcon: IconName;
  onLeave: () => void;
  /** Called for each barcode in sight, again and again for the same one. */
  onBarcode?: (text: string) => void;
  /** Adds a button that takes a picture, and gets that picture. */
  onPicture?: (uri: string) => void;
}

type State = 'asking' | 'on' | 'refused' | 'unable';

/** The camera, with a frame into which the user holds a card. */
export function CardCamera(props: Props) {
  const { title, text, note, leaveIcon, onLeave, onBarcode, onPicture } = props;
  const translate = useText();
  const { top, bottom } = useSafeAreaInsets();
  const camera = useRef<CameraHandle>(null);
  const [state, setState] = useState<State>('asking');
  const isReadable = !onBarcode || readsBarcodes();

  useEffect(() => {
    if (!isReadable) return;
    mayUseCamera().then(
      (may) => setState(may ? 'on' : 'refused'),
      () => setState('unable'),
    );
  }, [isReadable]);
  // The user may come back from the phone's settings, where they have allowed the camera.
  useEffect(() => {
    if (state !== 'refused') return undefined;
    return watchAppState(() => {
      isCameraAllowed().then(
        (may) => may && setState('on'),
        () => {},
      );
    });
  }, [state]);

  // A picture that can't be taken leaves the camera open for another try.
  const take = () =>
    void camera.current?.takePicture().then(
      (uri) => onPicture?.(uri),
      () => {},
    );

  const isOn = state === 'on' && isReadable;
  const isWaiting = state === 'asking' && isReadable;
  return (
    <View style={[styles.ground, { paddingTop: top + space.s, paddingBottom: bottom + space.xl }]}>
      {isOn && (
        <CameraFrame ref={camera} onBarcode={onBarcode} onFailed={() => setState('unable')} />
      )}
      <IconButton
        icon={leaveIcon}
        color={colors.onNavy}
        label={leaveIcon === 'close' ? 'Close' : 'Back'}
        onPress={onLeave}
        style={styles.leave}
      />
      {isOn || isWaiting ? (
        <>
          {title && (
            <Text preset="title" color={colors.onNavy} center>
              {title}
            </Text>
          )}
          <View style={styles.card}>{isWaiting && <Spinner color={colors.onNavy} />}</View>
          <View style={styles.caption}>
            <Text preset="strong" color={colors.onNavy} center>
              {text}
            </Text>
            {note && (
              <Text preset="small" color={colors.onNavy} center>
                {note}
              </Text>
            )}
          </View>
          {onPicture && isOn && (
            <Pressable
              role="button"
              aria-label={translate('TakePhoto')}
              onPress={take}
              style={({ pressed }) => [styles.shutter, pressed && styles.pressed]}
            />
          )}
        </>
      ) : (
        <View style={styles.message}>
          <Text color={colors.onNavy} center>
            {translate(state === 'refused' ? 'PermissionDeniedMessage' : 'CameraUnavailable')}
          </Text>
          {state === 'refused' && Platform.OS !== 'web' && (
            <Button tx="Allow" onPress={() => void openPhoneSettings()} />
          )}
          <Button tx="Back" preset="secondary" onPress={onLeave} />
        </View>
      )}
    </View>
  );
}

/** Darkens the camera's picture behind white texts. */
const veil = 'rgba(0, 0, 0, 0.45)';

const styles = StyleSheet.create({
  ground: {
    flex: 1,
    width: '100%',
    gap: space.l,
    paddingHorizontal: space.xl,
    backgroundColor: colors.navy,
  },
  leave: {
    marginLeft: -space.m,
    borderRadius: radius.pill,
    backgroundColor: veil,
  },
  card: {
    aspectRatio: 1.586,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 3,
    borderColor: colors.onNavy,
    borderRadius: radius.l,
  },
  caption: { padding: space.m, borderRadius: radius.m, backgroundColor: veil },
  shutter: {
    width: 72,
    height: 72,
    marginTop: 'auto',
    alignSelf: 'center',
    borderWidth: 6,
    borderColor: 'rgba(255, 255, 255, 0.5)',
    borderRadius: 36,
    backgroundColor: colors.onNavy,
  },
  pressed: { opacity: 0.6 },
  message: { flex: 1, justifyContent: 'center', gap: space.l },
});
