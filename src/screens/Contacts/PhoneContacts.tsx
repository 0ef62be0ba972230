import { GoBackArrow } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { EmptyState } from '#/components/lists/EmptyState';
import { PickNumber } from '#/components/lists/PickNumber';
import { useParams, useRouter } from '#/hooks/navigation';
import { usePhoneContacts } from '#/hooks/usePhoneContacts';
import { useText } from '#/hooks/useText';
import { toOperatorForm } from '#/utils/toOperatorForm';

interface Params {
  updateSelectedNumber: (number: string) => void;
}

/** Picks a mobile number from the phone's contacts. */
export function PhoneContacts() {
  const translate = useText();
  const router = useRouter();
  const { updateSelectedNumber } = useParams<Params>();
  const contacts = usePhoneContacts(router.back);

  const pick = (number: string) => {
    updateSelectedNumber?.(toOperatorForm(number));
    router.back();
  };
  const numbers = contacts?.map(({ firstName, name, number }) => ({
    name,
    number,
    initial: [...firstName][0] ?? '',
  }));

  return (
    <Screen
      header={<GoBackArrow tx="SelectContact" />}
      busy={!numbers}
      scroll={false}
      padded={false}
    >
      {numbers && (
        <PickNumber
          groups={[{ title: translate('All'), numbers }]}
          onPick={pick}
          placeholder="Enter name here"
          empty={
            <EmptyState
              icon="contacts"
              title={translate('NothingHere')}
              text={translate('ContactsHere')}
            />
          }
        />
      )}
    </Screen>
  );
}
