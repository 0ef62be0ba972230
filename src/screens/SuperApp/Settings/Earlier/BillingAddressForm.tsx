/*
 * Fills a street field and three selects from the current user's address in the store, and keeps
 * what is typed or picked in local state. Opening the form loads the countries, then the states
 * and cities that go with a stored billing address. From there the selects form a chain: a new
 * country reloads the states, a new state reloads the cities, and whatever was picked further down
 * is dropped.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ApiAnswer } from '#/api/client';
import { type Place, selfcareProfileApi } from '#/api/selfcareProfileApi';
import { Button } from '#/components/Button';
import { Select } from '#/components/fields/Select';
import { TextField } from '#/components/fields/TextField';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { space } from '#/components/theme';
import { useAppSelector } from '#/hooks/useAppStore';
import { useOnOpen } from '#/hooks/useOnOpen';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { currentUser } from '#/store/selectors';
import { hasCode, isYes } from '#/utils/values';

/**
 * A list that has not arrived yet gives no choices instead of an error. The id becomes the value,
 * so { id: 5, name: 'A' } turns into { value: 5, label: 'A' } and a stored id can be matched
 * directly.
 */
const choices = (places?: Place[]) =>
  (places ?? []).map(({ id, name }) => ({ value: id, label: name }));

/** Any other code than the expected one means an empty list. */
const placesIn = ({ code, status, data }: ApiAnswer & { data?: Place[] }, expected: number) =>
  hasCode(code, expected) && isYes(status) ? data : [];

/** The billing address of an earlier profile. No service accepts changes, so nothing is saved. */
export function BillingAddressForm() {
  const translate = useText();
  const address = useAppSelector((state) => currentUser(state)?.address);
  // An address that is not an array counts as none. Otherwise the first entry with type 1 is
  // taken, even if there are more.
  const billing = Array.isArray(address)
    ? address.find((at) => at.address_type_id === 1)
    : undefined;
  // These starting values are read on the first render only, so a later change in the store does
  // not overwrite what the user has typed.
  const [street, setStreet] = useState(billing?.street ?? '');
  const [country, setCountry] = useState(billing?.country_id);
  const [state, setState] = useState(billing?.state_id);
  const [city, setCity] = useState(billing?.city_id);
  const [countries, setCountries] = useState<Place[]>();
  const [states, setStates] = useState<Place[]>();
  const [cities, setCities] = useState<Place[]>();

  const [findCities, findingCities] = useTask(
    async (id?: number) => {
      // The id may belong to a country or a state, so searchBy has to say which.
      const answer = await selfcareProfileApi.getCitiesByCountryOrState({ id, searchBy: 'state' });
      setCities(placesIn(answer, 3019));
    },
    { reads: true },
  );
  const [findStates, findingStates] = useTask(
    async (id?: number) => {
      setStates(placesIn(await selfcareProfileApi.getStatesByCountry({ id }), 3013));
    },
    { reads: true },
  );
  const [findCountries, findingCountries] = useTask(
    async () => {
      setCountries(placesIn(await selfcareProfileApi.getCountries({}), 3005));
    },
    { reads: true },
  );
  // The requests need not wait for each other, since the stored ids are already known. Without a
  // billing address there is nothing to search by, and only the countries are loaded.
  useOnOpen(() => {
    void findCountries();
    if (billing) void findStates(country);
    if (billing) void findCities(state);
  });

  return (
    <Screen
      header={<Header tx="EditBillingAddress" band="none" />}
      busy={findingCountries || findingStates || findingCities}
      footer={<Button tx="SAVE" icon="arrowRight" />}
    >
      <TextField
        tx="AddressLine"
        placeholder={translate('AddressLine')}
        value={street}
        onChangeText={setStreet}
        multiline
      />
      <View style={styles.row}>
        <View style={styles.half}>
          <Select
            tx="City"
            placeholder={translate('SelectCity')}
            choices={choices(cities)}
            value={city}
            onChange={setCity}
          />
        </View>
        <View style={styles.half}>
          <Select
            tx="State"
            placeholder={translate('SelectState')}
            choices={choices(states)}
            value={state}
            onChange={(id) => {
              setState(id);
              // The old city belongs to the state just left, so its id must not stay picked beside
              // the new list.
              setCity(undefined);
              void findCities(id);
            }}
          />
        </View>
      </View>
      <Select
        tx="Country"
        placeholder={translate('SelectCountry')}
        choices={choices(countries)}
        value={country}
        onChange={(id) => {
          setCountry(id);
          setState(undefined);
          setCity(undefined);
          // No search for cities follows until a state is picked, so the old list has to be
          // emptied by hand. The states need no such line, as findStates replaces them.
          setCities([]);
          void findStates(id);
        }}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.m },
  half: { flex: 1 },
});
