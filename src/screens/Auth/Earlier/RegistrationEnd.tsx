import type { ReactNode } from 'react';

import { Button } from '#/components/Button';
import { CheckBox } from '#/components/fields/CheckBox';
import { Text } from '#/components/Text';
import { colors } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useText } from '#/hooks/useText';
import { CircleArrowButton } from './CircleArrowButton';
import type { useRegistration } from './useRegistration';

interface Props extends Pick<ReturnType<typeof useRegistration>, 'agreed' | 'setAgreed'> {
  /** The sign-in for users who already have an account. */
  signIn: 'Login' | 'LoginAuth';
  onSubmit: () => void;
  /** Drawn above the consent. */
  children?: ReactNode;
}

/** The end of a registration form: the consent, the button that sends the form, and a link to the sign-in. */
export function RegistrationEnd({ agreed, setAgreed, signIn, onSubmit, children }: Props) {
  const router = useRouter();
  const translate = useText();
  return (
    <>
      {children}
      <CheckBox label={translate('agreeStatement')} checked={agreed} onChange={setAgreed}>
        <Text>
          {translate('agreeStatement')}
          <Text
            tx={signIn === 'Login' ? 'TnC' : 'tnc'}
            color={colors.accent}
            role="link"
            onPress={() => router.open('TermsConditions')}
          />
        </Text>
      </CheckBox>
      <CircleArrowButton label="Submit" onPress={onSubmit} />
      <Button
        preset="plain"
        text={(['Alreadyregistered', signIn, 'now'] as const)
          .map((key) => translate(key))
          .join(' ')}
        onPress={() => router.replace(signIn)}
      />
    </>
  );
}
