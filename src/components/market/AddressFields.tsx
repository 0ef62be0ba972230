import { useState } from 'react';
import { View } from 'react-native';

import type { Market } from '#/api/market';
import { marketApis } from '#/api/markets';
import { RecipientField } from '#/components/fields/RecipientField';
import { type Choice, Select } from '#/components/fields/Select';
import { TextField } from '#/components/fields/TextField';
import { LoadFailed } from '#/components/lists/LoadFailed';
import { space } from '#/components/theme';
import { useOnChange } from '#/hooks/useOnChange';
import { useOnOpen } from '#/hooks/useOnOpen';
import { useText } from '#/hooks/useText';
import { expectCode } from '#/utils/answers';
import type { AddressEntry, RequiredField } from '#/utils/marketAddress';
import { byLabel, titleCase } from '#/utils/marketView';

interface Props {
  market: Market;
  entry: AddressEntry;
  onChange: (changes: Partial<AddressEntry>) => void;
  /** The names of the empty fields, after the first try to go on. */
  missing?: Partial<Record<RequiredField, string>>;
  /** The maximum length of the street. */
  longest?: number;
  /** Disables the state, which can't be changed in a stored address. */
  fixedState?: boolean;
}

type Places = Choice<string>[] | null | undefined;

/** The fields of a delivery address, with the places that the market delivers to. */
export function AddressFields({
  market,
  entry,
  onChange,
  missing = {},
  longest,
  fixedState,
}: Props) {
  const translate = useText();
  const api = marketApis[market];
  const [states, setStates] = useState<Places>();
  const [cities, setCities] = useState<Places>();
  const { provinceId } = entry;

  const loadStates = async () => {
    setStates(undefined);
    const provinces = await api
      .getAllProvinces({})
      .then((answer) => expectCode(answer, 1670).provinces ?? [])
      .catch(() => null);
    setStates(provinces && choices(provinces, 'provinceId', 'provinceName'));
  };
  const loadCities = async () => {
    setCities(undefined);
    if (!provinceId) return;
    const found = await api
      .getCitiesByProvinceId({ provinceId })
      .then((answer) => expectCode(answer, 1682).cities ?? [])
      .catch(() => null);
    setCities(found && choices(found, 'cityId', 'cityName'));
  };
  useOnOpen(() => void loadStates());
  useOnChange(provinceId, () => void loadCities());

  const error = (field: RequiredField) =>
    missing[field] && translate('DeliveryAddressRequired', { field: missing[field] });
  const pick = (places: Places, value: string) => places?.find((place) => place.value === value);

  if (states === null) return <LoadFailed onRetry={() => void loadStates()} />;
  return (
    <View style={{ gap: space.l }}>
      <TextField
        tx="Address"
        placeholder={translate('Address')}
        value={entry.address}
        onChangeText={(address) => onChange({ address: address.replace(/\n/g, ' ') })}
        error={error('address')}
        maxLength={longest}
        multiline
        autoComplete="street-address"
      />
      <Select
        tx="State"
        placeholder={translate('SelectState')}
        choices={states ?? []}
        value={provinceId}
        onChange={(value) =>
          onChange({
            provinceId: value,
            provinceName: pick(states, value)?.label ?? '',
            cityId: '',
            cityName: '',
          })
        }
        disabled={fixedState || !states}
        error={error('provinceId')}
      />
      {cities === null ? (
        <LoadFailed onRetry={() => void loadCities()} />
      ) : (
        <Select
          tx="City"
          placeholder={translate('SelectCity')}
          choices={cities ?? []}
          value={entry.cityId}
          onChange={(value) =>
            onChange({ cityId: value, cityName: pick(cities, value)?.label ?? '' })
          }
          disabled={!cities}
          error={error('cityId')}
        />
      )}
      <TextField
        tx="ZipCode"
        placeholder={translate('ZipCode')}
        value={entry.postalCode}
        onChangeText={(text) => onChange({ postalCode: text.replace(/\D/g, '') })}
        error={error('postalCode')}
        keyboardType="number-pad"
        maxLength={5}
        autoComplete="postal-code"
      />
      <RecipientField
        tx="Phone"
        value={entry.phone}
        onChange={(phone) => onChange({ phone })}
        error={error('phone')}
      />
    </View>
  );
}

/** Returns the places as choices, sorted by name. Of several places with one name, only the first is kept. */
function choices<Place, Id extends keyof Place, Name extends keyof Place>(
  places: readonly Place[],
  id: Id,
  name: Name,
): Choice<string>[] {
  const names = new Set<unknown>();
  return places
    .filter((place) => !names.has(place[name]) && names.add(place[name]))
    .map((place) => ({ value: String(place[id]), label: titleCase(String(place[name])) }))
    .sort(byLabel);
}
