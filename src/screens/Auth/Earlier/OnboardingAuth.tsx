import { useState } from 'react';

import { Button } from '#/components/Button';
import { Screen } from '#/components/frames/Screen';
import { Text } from '#/components/Text';
import { colors } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useText } from '#/hooks/useText';
import { Logo } from '#/images/Brand';

const slides = [
  ['TARVOKestrel', ['OnboardingAuth1']],
  ['TARVOID', ['OnboardingAuth2', 'OnboardingAuth2_1']],
  ['TARVOFuturePlatform', ['OnboardingAuth3']],
] as const;

/** Three slides about the TARVO ID that end in its sign-in. */
export function OnboardingAuth() {
  const router = useRouter();
  const translate = useText();
  const [index, setIndex] = useState(0);
  const [title, texts] = slides[index]!;
  const last = index === slides.length - 1;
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
      <Logo size={96} />
      <Text tx={title} preset="display" color={colors.onNavy} />
      <Text color={colors.onNavySoft}>{texts.map((key) => translate(key)).join('\n')}</Text>
    </Screen>
  );
}
