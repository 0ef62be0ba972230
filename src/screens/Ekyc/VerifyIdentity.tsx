import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '#/components/Button';
import { GoBackArrow } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { WebPage } from '#/components/frames/WebPage';
import { Text } from '#/components/Text';
import { colors, space } from '#/components/theme';
import { AppConfig } from '#/config/appConfig';
import { AppConstants } from '#/config/appConstants';
import { useParams, useRouter } from '#/hooks/navigation';
import { useAppDispatch } from '#/hooks/useAppStore';
import { useAsk } from '#/hooks/useAsk';
import { useIdentityCheck } from '#/hooks/useIdentityCheck';
import { useOnOpen } from '#/hooks/useOnOpen';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { VerifyPicture } from '#/images/Illustrations';
import { createProfileRequest } from '#/store/actions';
import { dateParser } from '#/utils/dates';
import { Conditions } from './Lectra/Conditions';
import { useActivation } from './useActivation';

interface Params {
  /** The SIM card is for a student. */
  fromLectra: boolean;
  /** Starts the check as soon as the screen opens. */
  visible: boolean;
  /** Shows an error as soon as the screen opens, with `errorTitle`. */
  error: boolean;
  errorTitle: string;
}

/** Opens the service's site, on which the user proves their identity. After that the activation continues. */
export function VerifyIdentity() {
  const router = useRouter();
  const dispatch = useAppDispatch();
  const translate = useText();
  const ask = useAsk();
  const navigation = useNavigation();
  const { fromLectra, visible, error, errorTitle } = useParams<Params>();
  const { record, sim, save } = useActivation();
  const [openedAt] = useState(() => dateParser(new Date(), 'YYYY-MM-DD HH:mm:ss'));
  const { start, end, page } = useIdentityCheck(
    (result) => void dispatch(createProfileRequest(result)),
  );

  const explain = (title?: string, text?: string) =>
    ask({
      kind: 'ekycFailure',
      title: title || translate('Error'),
      text,
      buttons: [translate('Retry')],
    });

  const [begin, starting] = useTask(
    async () => {
      const { documentType } = record;
      const started = await start({
        iccid: sim?.idorder ?? null,
        fullname: record.fullName ?? null,
        id_number: record.idNumber ?? null,
        id_type: documentType ?? null,
        ...(documentType === 'passport' && { visa_type: record.selectedVisaType ?? '' }),
        country: record.selectedCountry?.label ?? null,
        request_from: AppConstants.orderFrom,
        request_time: openedAt,
        msisdn: sim?.msisdn ?? null,
      });
      if (typeof started === 'object') save({ onBoardingID: started.id });
      else if (started) await explain(started);
      else await explain(errorTitle, translate('Error500'));
    },
    { onFailure: (text) => void explain(errorTitle, text) },
  );

  useOnOpen(() => {
    if (error) void explain(errorTitle);
    else if (visible) void begin();
  });

  const leave = async () => {
    const pressed = await ask({
      kind: 'ekycFailure',
      title: 'Are you confirm terminate the EKYC process?',
      buttons: [translate('Yes'), translate('No')],
    });
    if (pressed === 0) end();
  };
  // Catches Android's back key, and the swipe from the edge of an iPhone.
  usePreventRemove(!!page, ({ data: { action } }) => {
    // The app's own steps are meant, and a link has asked already.
    if (action.type === 'RESET') navigation.dispatch(action);
    else void leave();
  });

  if (page) {
    const { siteUrl } = AppConfig.ekyc;
    return <WebPage {...page} camera={siteUrl} isPrivate back={() => void leave()} />;
  }
  return (
    <Screen
      header={<GoBackArrow back={router.back} />}
      busy={starting}
      footer={<Button text="Begin Now" onPress={() => void begin()} />}
    >
      <View style={styles.picture}>
        <VerifyPicture width={260} height={211} />
      </View>
      <Text preset="display" role="heading" center>
        Verify Identity
      </Text>
      {fromLectra && <Conditions />}
      <Text color={colors.inkSoft} center>
        Before you start the verification process, here’s a reminder to get your ID card or Passport
        ready.
      </Text>
    </Screen>
  );
}

const styles = StyleSheet.create({
  picture: { flexGrow: 1, alignItems: 'center', justifyContent: 'flex-end', padding: space.m },
});
