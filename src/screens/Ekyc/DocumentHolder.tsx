import { FormattedField } from '#/components/fields/FormattedField';
import { TextField } from '#/components/fields/TextField';
import { useParams, useRouter } from '#/hooks/navigation';
import { useForm } from '#/hooks/useForm';
import { useText } from '#/hooks/useText';
import { birthDate } from '#/store/activation';
import { ActivationScreen } from './ActivationScreen';
import { unremembered } from './unremembered';
import { useActivation } from './useActivation';

const digitsOf = (text: string) => text.replace(/\D/g, '').slice(0, 12);
/** "900512-10-5566" */
const grouped = (digits: string) =>
  [digits.slice(0, 6), digits.slice(6, 8), digits.slice(8)].filter(Boolean).join('-');

/** Asks for the name and the number on the user's document. */
export function DocumentHolder() {
  const router = useRouter();
  const translate = useText();
  const { fromLectra } = useParams<{ fromLectra: boolean }>();
  const { record, save, checkHolder } = useActivation();
  const isPassport = record.documentType === 'passport';
  const numberName = isPassport ? 'PassportNumber' : 'NricNumber';

  const { form, field, change, check } = useForm(
    { fullName: '', idNumber: '' },
    ({ fullName, idNumber }) => ({
      fullName: fullName.trim() ? '' : translate('FullNameFieldIsRequired'),
      idNumber: !idNumber.trim()
        ? translate('RequiredField', { field: translate(numberName) })
        : isPassport || (digitsOf(idNumber).length === 12 && birthDate(idNumber))
          ? ''
          : translate('JpnInvalidICNumber'),
    }),
  );

  const next = () => {
    if (!check()) return;
    const idNumber = form.idNumber.trim();
    save({ fullName: form.fullName.trim(), idNumber });
    router.open('OcrSummary', { fromLectra });
    checkHolder(idNumber, fromLectra);
  };

  return (
    <ActivationScreen
      tx={isPassport ? 'VerifyPassport' : 'VerifyIdentityCard'}
      text={translate('SimDetailFormat')}
      onNext={next}
    >
      <TextField
        tx="FullName"
        placeholder={translate('EnteryourFullName')}
        autoCapitalize="characters"
        autoComplete="name"
        {...field('fullName')}
      />
      {isPassport ? (
        <TextField
          tx={numberName}
          autoCapitalize="characters"
          {...unremembered}
          {...field('idNumber')}
        />
      ) : (
        <FormattedField
          tx={numberName}
          placeholder="900101-14-1234"
          inputMode="numeric"
          {...unremembered}
          value={form.idNumber}
          error={field('idNumber').error}
          onType={(text) => change({ idNumber: grouped(digitsOf(text)) })}
        />
      )}
    </ActivationScreen>
  );
}
