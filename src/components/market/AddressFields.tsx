import { useRef, useState } from 'react';
import { View } from 'react-native';

import type { Market, PlaceId } from '#/api/market';
import { marketApis } from '#/api/markets';
import { RecipientField } from '#/components/fields/RecipientField';
import { type Choice, Select } from '#/components/fields/Select';
import { TextField } from '#/components/fields/TextField';
import { LoadFailed } from '#/components/lists/LoadFailed';
import { space } from '#/components/theme';
import { useOnChange } from '#/hooks/useOnChange';
import { useOnOpen } from '#/hooks/useOnOpen';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import type { TextKey } from '#/i18n/types';
import { grantedAtMarket } from '#/utils/answers';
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
  /** What the two lists say before a choice. */
  hints?: { state: TextKey; city: TextKey };
  /** Disables the state, which can't be changed in a stored address. */
  fixedState?: boolean;
}

type Places = Choice<PlaceId>[] | undefined;

/** The fields of a delivery address, with the places that the market delivers to. */
export function AddressFields({
  market,
  entry,
  onChange,
  missing = {},
  longest,
  hints = { state: 'SelectState', city: 'SelectCity' },
  fixedState,
}: Props) {
  const translate = useText();
  const api = marketApis[market];
  const { provinceId } = entry;
  const [states, setStates] = useState<Places>();
  const [listed, setListed] = useState<{ of: PlaceId; cities: Places }>();
  // An answer about another state may come late, after the user has chosen this one.
  const cities = listed?.of === provinceId ? listed?.cities : undefined;

  /** The state whose cities were requested last. */
  const asked = useRef<PlaceId>('');

  const [loadStates, loadingStates, stateFailure] = useTask(
    async () => {
      const { provinces = [] } = grantedAtMarket(await api.getAllProvinces({}), 1670);
      setStates(choices(provinces, 'provinceId', 'provinceName'));
    },
    { reads: true, onFailure: 'retry' },
  );
  const [loadCities, loadingCities, cityFailure] = useTask(
    async (of: PlaceId) => {
      asked.current = of;
      const answer = await api.getCitiesByProvinceId({ provinceId: of });
      const { cities: found = [] } = grantedAtMarket(answer, 1682);
      setListed({ of, cities: choices(found, 'cityId', 'cityName') });
    },
    { reads: true, onFailure: 'retry' },
  );
  useOnOpen(() => void loadStates());
  // Also runs after the answer about the state that was chosen before.
  useOnChange(`${provinceId} ${loadingCities}`, () => {
    const hasFailed = cityFailure && asked.current === provinceId;
    if (provinceId && !cities && !loadingCities && !hasFailed) void loadCities(provinceId);
  });

  const error = (field: RequiredField) =>
    missing[field] && translate('DeliveryAddressRequired', { field: missing[field] });
  /** A stored address may have an id as text that the list has as a number. */
  const pick = (places: Places, id: PlaceId) =>
    places?.find(({ value }) => String(value) === String(id));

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
        // The return key ends the input and adds no line. A browser needs both of these for that.
        blurOnSubmit
        onSubmitEditing={() => {}}
        autoComplete="street-address"
      />
      {stateFailure && !loadingStates ? (
        <LoadFailed small text={stateFailure} onRetry={() => void loadStates()} />
      ) : (
        <Select
          tx="State"
          placeholder={translate(hints.state)}
          choices={states ?? []}
          value={pick(states, provinceId)?.value}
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
      )}
      {cityFailure && !loadingCities && provinceId ? (
        <LoadFailed small text={cityFailure} onRetry={() => void loadCities(provinceId)} />
      ) : (
        <Select
          tx="City"
          placeholder={translate(hints.city)}
          choices={cities ?? []}
          value={pick(cities, entry.cityId)?.value}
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
): Choice<PlaceId>[] {
  const names = new Set<unknown>();
  return places
    .filter((place) => !names.has(place[name]) && names.add(place[name]))
    .map((place) => ({ value: place[id] as PlaceId, label: titleCase(String(place[name])) }))
    .sort(byLabel);
}
