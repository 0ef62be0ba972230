import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { zunoApi } from '#/api/zunoApi';
import { CheckBox } from '#/components/fields/CheckBox';
import { Text } from '#/components/Text';
import { space } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useAsk } from '#/hooks/useAsk';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { NonHalalMark } from '#/images/ZunoPictures';
import { zunoEmail } from '#/store/signOns';
import { accepted } from '#/utils/answers';
import { hasCode } from '#/utils/values';
import type { ZunoAd } from './ads';

/** Plays an ad. The member must first agree to an ad that is not halal, for this time or for good. */
export function useWatch() {
  const router = useRouter();
  const translate = useText();
  const ask = useAsk();
  /** Whether the box "for good" is ticked. The tick is kept while the home is open. */
  const forGood = useRef(false);

  const agrees = async () => {
    const email = await zunoEmail();
    const { message } = await zunoApi.checkNonHalalAgreement({ email });
    if (!hasCode(message, 8040)) return true;
    const pressed = await ask({
      kind: 'picture',
      image: <NonHalalMark size={64} />,
      title: translate('NonHalalTitle'),
      extra: <Consent ticked={forGood.current} onChange={(on) => (forGood.current = on)} />,
      buttons: [translate('Proceed'), translate('TakeMeBack')],
    });
    if (pressed !== 0) return false;
    if (forGood.current) {
      const answer = await zunoApi.agreeNonHalal({ email, agree: true });
      accepted(answer, answer.status !== false);
    }
    return true;
  };

  return useTask(async (ad: ZunoAd) => {
    if (!ad.nonHalal || (await agrees())) router.open('ZunoVideoPlayer', { data: ad });
  });
}

interface Props {
  ticked: boolean;
  onChange: (ticked: boolean) => void;
}

function Consent({ ticked, onChange }: Props) {
  const translate = useText();
  const [checked, setChecked] = useState(ticked);
  return (
    <View style={styles.consent}>
      <Text tx="NonHalalVideoDiscretion" center style={styles.discretion} />
      <Text tx="NonHalalConsent" center />
      <CheckBox
        label={translate('NonHalalDontShowAgain')}
        checked={checked}
        onChange={(on) => {
          setChecked(on);
          onChange(on);
        }}
      >
        <Text tx="NonHalalDontShowAgain" preset="small" />
      </CheckBox>
    </View>
  );
}

const styles = StyleSheet.create({
  consent: { gap: space.m },
  discretion: { fontStyle: 'italic' },
});
