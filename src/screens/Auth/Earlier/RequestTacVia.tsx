import { PhoneField } from '#/components/fields/PhoneField';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { colors } from '#/components/theme';
import { useParams, useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { currentUser } from '#/store/selectors';
import { CircleArrowButton } from './CircleArrowButton';

/** Shows the number that a TAC will be sent to, before it is requested. */
export function RequestTacVia() {
  const router = useRouter();
  const { msisdn = '', onSelect } = useParams<{ msisdn: string; onSelect: unknown }>();
  const email = useAppSelector((state) => currentUser(state)?.email);
  const next = { verifyKestrel: true, msisdn, email, onSelect, via: 'SMS' };
  return (
    <Screen header={<Header tx="RequestTACVia" />} background={colors.surface}>
      <PhoneField
        tx="SMSTo"
        value={msisdn}
        onChangeText={() => {}}
        readOnly
        right={
          <CircleArrowButton label="Next" onPress={() => router.open('VerifyAccount', next)} />
        }
      />
    </Screen>
  );
}
