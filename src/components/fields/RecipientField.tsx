import { IconButton } from '#/components/Button';
import { useRouter } from '#/hooks/navigation';
import type { TextKey } from '#/i18n/types';
import { PhoneField } from './PhoneField';

interface Props {
  tx?: TextKey;
  /** A title that shows unchanged. */
  title?: string;
  value: string;
  onChange: (number: string) => void;
  error?: string;
  /** The screen that offers numbers: those known to the account, or the phone's contacts. */
  from?: 'SelectList' | 'SelectPhoneContact';
  disabled?: boolean;
}

/** A number that is typed, or picked from a list. */
export function RecipientField({
  title,
  tx = title ? undefined : 'RecipientNumber',
  value,
  onChange,
  error,
  from = 'SelectList',
  disabled,
}: Props) {
  const router = useRouter();
  const pick = async () => {
    const number = await router.openForResult<string>(from);
    if (number) onChange(number);
  };
  return (
    <PhoneField
      tx={tx}
      title={title}
      value={value}
      onChangeText={onChange}
      error={error}
      editable={!disabled}
      right={<IconButton icon="contacts" label="SelectMsisdn" disabled={disabled} onPress={pick} />}
    />
  );
}
