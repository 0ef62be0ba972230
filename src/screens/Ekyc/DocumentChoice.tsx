import { useState } from 'react';
import { View } from 'react-native';

import { ekycApi } from '#/api/ekycApi';
import { Button } from '#/components/Button';
import { ChoiceGrid } from '#/components/fields/ChoiceGrid';
import { Select } from '#/components/fields/Select';
import { EmptyState } from '#/components/lists/EmptyState';
import { Text } from '#/components/Text';
import { space } from '#/components/theme';
import { useParams, useRouter } from '#/hooks/navigation';
import { useContent } from '#/hooks/useContent';
import { useChoices, useText } from '#/hooks/useText';
import type { ActivationRecord } from '#/store/activation';
import { ActivationScreen } from './ActivationScreen';
import { useActivation } from './useActivation';

const malaysia = { value: 'MY', label: 'Malaysia' };

/** Asks for the country of the SIM card's new owner, and for the kind of their document. */
export function DocumentChoice() {
  const router = useRouter();
  const translate = useText();
  const { fromLectra } = useParams<{ fromLectra: boolean }>();
  const { sim, save } = useActivation();
  const [tries, setTries] = useState(0);
  const listed = useContent(async () => (await ekycApi.getCountries()).data, tries);
  const others = listed?.filter(({ value, label }) => value && label && value !== malaysia.value);
  const countries = [malaysia, ...(others ?? [])];

  const [country, setCountry] = useState(malaysia.value);
  const [card, setCard] = useState<string>();
  const [visa, setVisa] = useState<string>();
  const isForeigner = country !== malaysia.value;
  const documents = useChoices(isForeigner ? 'DocumentTypesOtherCountry' : 'DocumentTypes');
  const visas = useChoices('VisaTypes');

  const next = () => {
    save({
      selectedCountry: countries.find(({ value }) => value === country),
      documentType: (isForeigner ? 'passport' : card) as ActivationRecord['documentType'],
      selectedVisaType: (isForeigner ? visa : undefined) as ActivationRecord['selectedVisaType'],
      // Pictures of another document don't apply to this one.
      image: undefined,
    });
    router.open('ScanIcWithOcr', { fromLectra });
  };

  if (!sim) {
    return (
      <ActivationScreen tx="SelectCountry">
        <EmptyState icon="sim" title={translate('SIMInstructions')}>
          <Button tx="ScanNow" onPress={() => router.open('ScanBarcodeIntro')} />
        </EmptyState>
      </ActivationScreen>
    );
  }
  return (
    <ActivationScreen tx="SelectDocument" onNext={next} disabled={isForeigner ? !visa : !card}>
      <Select
        tx="Country"
        placeholder={translate('SelectCountry')}
        choices={countries}
        value={country}
        disabled={listed === undefined}
        onChange={setCountry}
      />
      {listed === null && (
        <Button tx="Retry" small preset="soft" onPress={() => setTries(tries + 1)} />
      )}
      <View style={{ gap: space.s }}>
        <Text tx="DocumentType" preset="label" />
        <ChoiceGrid
          label={translate('DocumentType')}
          options={documents}
          value={isForeigner ? 'passport' : card}
          onChange={setCard}
        />
      </View>
      {isForeigner && (
        <View style={{ gap: space.s }}>
          <Text tx="VisaType" preset="label" />
          <ChoiceGrid
            label={translate('VisaType')}
            options={visas}
            value={visa}
            onChange={setVisa}
          />
        </View>
      )}
    </ActivationScreen>
  );
}
