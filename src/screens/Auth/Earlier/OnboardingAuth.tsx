import { useState } from 'react';

import { Button } from '#/components/Button';
import { Screen } from '#/components/frames/Screen';
import { Text } from '#/components/Text';
import { colors } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useBackKey } from '#/hooks/useBackKey';
import { useText } from '#/hooks/useText';
import { introPictures } from '#/images/IntroPictures';

const slides = [
  ['s1', 'TARVOKestrel', ['OnboardingAuth1']],
  ['s3', 'TARVOID', ['OnboardingAuth2', 'OnboardingAuth2_1']],
  ['s6', 'TARVOFuturePlatform', ['OnboardingAuth3']],
] as const;

/** Three slides about the TARVO ID that end in its sign-in. */
export function OnboardingAuth() {
  const router = useRouter();
  const translate = useText();
  const [index, setIndex] = useState(0);
  const [picture, title, texts] = slides[index]!;
  const Picture = introPictures[picture];
  const last = index === slides.length - 1;
  useBackKey(() => router.open('Login'));
  return (
    <Screen
      background={colors.navy}
      footer={
        <Button
          tx={last ? 'GetStart' : 'Next'}
          onPress={() => (last ? router.open('LoginAuth') : setIndex(index + 1))}
        />
      }
    >
      <Picture width={280} height={300} />
      <Text tx={title} preset="display" color={colors.onNavy} />
      <Text color={colors.onNavySoft}>{texts.map((key) => translate(key)).join('\n')}</Text>
    </Screen>
  );
}
