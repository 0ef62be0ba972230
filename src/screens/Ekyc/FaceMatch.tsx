import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { StudentForm } from '#/api/ekycApi';
import { Text } from '#/components/Text';
import { space } from '#/components/theme';
import { useParams, useRouter } from '#/hooks/navigation';
import { useAppDispatch } from '#/hooks/useAppStore';
import { useAsk } from '#/hooks/useAsk';
import { useFaceScan } from '#/hooks/useFaceScan';
import { useStoreRequest } from '#/hooks/useStoreRequest';
import { useText } from '#/hooks/useText';
import { FacePicture } from '#/images/Illustrations';
import {
  lectraActivateSIMRequest,
  setError,
  storeLogRequest,
  storeSdkLogRequest,
  unsetError,
} from '#/store/actions';
import { NavigationService } from '#/utils/navigationService';
import { isYes } from '#/utils/values';
import { ActivationScreen } from './ActivationScreen';
import { useActivation } from './useActivation';
import { useGiveUp } from './useGiveUp';

const mostScans = 5;

interface Params {
  /** The SIM card is for a student, and is activated with `lectraFormData`. */
  fromLectra: boolean;
  lectraFormData: StudentForm;
}

/** Compares the user's face with their document. After five scans without a match the activation ends. */
export function FaceMatch() {
  const router = useRouter();
  const dispatch = useAppDispatch();
  const send = useStoreRequest();
  const translate = useText();
  const ask = useAsk();
  const { fromLectra, lectraFormData = {} } = useParams<Params>();
  const { sim, save } = useActivation();
  const giveUp = useGiveUp();
  const [scanFace, scanning] = useFaceScan();
  const scans = useRef(0);
  const [isOver, setOver] = useState(false);
  /** Whether a match has opened the next step already. */
  const ledOn = useRef(false);

  const log = (message: unknown) =>
    void dispatch(storeLogRequest({ activationStatus: false, ekycStatus: false, message }));
  const fail = (reason?: unknown) => {
    if (reason) log(reason);
    dispatch(setError(translate('ActivationFail')));
  };

  const close = () => void dispatch(unsetError());

  const end = () => {
    if (router.isInFront()) return router.open('SuperMain');
    // Another page covers this one. The steps below are done, too.
    const navigator = NavigationService.held();
    if (navigator?.isOpen('FaceRecognition') && !navigator.isIn('ekyc')) navigator.leave('ekyc');
  };

  const leadOn = async () => {
    if (ledOn.current) return;
    ledOn.current = router.isInFront();
    if (!fromLectra) return router.open('EkycCreateProfile', { ekcdata: {} });
    const pressed = await ask({
      kind: 'warning',
      title: translate('Confirm'),
      text: translate('ConfirmNRICandNameDetail'),
      buttons: [translate('Yes'), translate('No')],
    });
    if (pressed === 0) send(lectraActivateSIMRequest(lectraFormData), end);
    // The busy overlay keeps a second scan away while the request runs. After it, the student may try again.
    ledOn.current = false;
  };

  const scan = async () => {
    if (scans.current >= mostScans) {
      setOver(true);
      return fail(`Scan face counter reached maximum limit (${mostScans}).`);
    }
    const counter = ++scans.current;
    save({ faceRecognition: { counter } });
    const ended = await scanFace();
    if (!ended || ended.outcome === 'left') return;
    if (ended.outcome === 'failed') return fail(ended.reason);

    const { result } = ended;
    const api = 'Finish Face Recognition';
    dispatch(storeSdkLogRequest({ response: { iccid: sim?.idorder, event: result, api } }));
    if (result.error) return fail();
    if (!isYes(result.isMatched)) return fail('Face not matched.');
    save({ faceRecognition: { counter, result } });
    await leadOn();
  };

  return (
    <ActivationScreen
      tx="FaceRecognition"
      next="Scan"
      onNext={() => void scan()}
      disabled={scanning}
      alerts={{
        error: {
          buttonsYesNo: isOver
            ? [{ title: translate('OK') }]
            : [{ title: translate('Retry') }, { title: translate('Cancel') }],
          yesAction() {
            close();
            void (isOver ? giveUp() : scan());
          },
          noAction: close,
        },
      }}
    >
      <View style={styles.middle}>
        <FacePicture width={260} height={211} />
        <Text tx="ScanYourFace" preset="title" center />
      </View>
    </ActivationScreen>
  );
}

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.xl },
});
