import { useState } from 'react';
import { Platform, StyleSheet } from 'react-native';

import { Touchable } from '#/components/Button';
import { Layer } from '#/components/dialogs/Layer';
import { CardCamera } from '#/components/frames/CardCamera';
import { IconDisc } from '#/components/pictures/IconDisc';
import { Picture } from '#/components/pictures/Picture';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { colors, radius, space } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useAppDispatch } from '#/hooks/useAppStore';
import { activationIDLectraCreate } from '#/store/actions';
import { identityOf } from '#/store/activation';
import { checkReplace } from '#/utils/utilities';
import { ActivationScreen } from '../ActivationScreen';
import { useActivation } from '../useActivation';

/** Takes a picture of the student's card. The student may skip this step. */
export function StudentCard() {
  const router = useRouter();
  const dispatch = useAppDispatch();
  const { record, save } = useActivation();
  const [picture, setPicture] = useState('');
  const [isOpen, setOpen] = useState(false);

  const next = () => {
    const uri = checkReplace(Platform.OS, picture, /^file:\/\//, '');
    const name = uri.startsWith('data:') ? 'student-id.jpg' : uri.slice(uri.lastIndexOf('/') + 1);
    const changes = { image: [{ name, path: uri, uri, type: 'image/jpeg' }] };
    dispatch(activationIDLectraCreate({ ...record, ...changes }));
    save({ ...changes, ocr: identityOf(record) });
    const { emailAddress: email, motherMaidenName } = record;
    router.open('SIMActivationSummary', { email, motherMaidenName });
  };

  return (
    <ActivationScreen
      title="Scan Your ID"
      next={picture ? 'Submit' : { words: 'Skip' }}
      onNext={next}
    >
      <SectionTitle preset="title">Student ID</SectionTitle>
      <Touchable label="Scan Student ID" onPress={() => setOpen(true)} style={styles.box}>
        {picture ? (
          <Picture source={picture} label="Student ID" style={styles.picture} />
        ) : (
          <>
            <IconDisc name="camera" size={64} />
            <Text preset="strong">Scan Student ID</Text>
          </>
        )}
      </Touchable>
      {isOpen && (
        <Layer onBack={() => setOpen(false)}>
          <CardCamera
            title="ID Scanning"
            text="Please position your document within the frame"
            note="Scanning..."
            leaveIcon="close"
            onLeave={() => setOpen(false)}
            onPicture={(uri) => {
              setPicture(uri);
              setOpen(false);
            }}
          />
        </Layer>
      )}
    </ActivationScreen>
  );
}

const styles = StyleSheet.create({
  box: {
    aspectRatio: 1.586,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.m,
    overflow: 'hidden',
    borderWidth: 2,
    borderStyle: 'dashed',
    borderColor: colors.inkFaint,
    borderRadius: radius.l,
  },
  picture: { width: '100%', height: '100%' },
});
