import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '#/components/Button';
import { Card } from '#/components/Card';
import { ChoiceGrid } from '#/components/fields/ChoiceGrid';
import { MethodSelect } from '#/components/fields/MethodSelect';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { LoadFailed } from '#/components/lists/LoadFailed';
import { NoLine } from '#/components/lists/NoLine';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { space } from '#/components/theme';
import { useParams, useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { listFailure } from '#/hooks/usePagedList';
import { useText } from '#/hooks/useText';
import { lineWith, selectedLine } from '#/store/selectors';
import { type Method, methods, methodsFor } from '#/utils/paymentMethods';
import { useOffers } from '../useOffers';
import { type AddOn, addOnsFor, packText } from './addOns';
import { useAddOnPurchase } from './useAddOnPurchase';

interface Params {
  /** The number that receives the data. If it is missing, the selected line receives the data. */
  recipient: string;
  /** Whether the recipient is prepaid. */
  accountType: boolean;
  /** The recipient's points. Only used for a number that is not the user's own. */
  TotalBonusPoints: number;
}

/** Adds data to a line: for money, or for its loyalty points. */
export function AddData() {
  const params = useParams<Params>();
  const selected = useAppSelector(selectedLine);
  const msisdn = params.recipient ?? selected?.msisdn;
  const line = useAppSelector((state) => lineWith(state, msisdn));

  if (msisdn == null) {
    return (
      <Screen header={<Header tx="AddOnData" />}>
        <NoLine />
      </Screen>
    );
  }
  return (
    <AddOnForm
      key={msisdn}
      msisdn={String(msisdn)}
      isPrepaid={params.accountType ?? line?.userType === 'PREPAID'}
      points={line ? line.TotalBonusPoints : params.TotalBonusPoints}
    />
  );
}

interface Props {
  msisdn: string;
  isPrepaid: boolean;
  points?: number;
}

function AddOnForm({ msisdn, isPrepaid, points }: Props) {
  const router = useRouter();
  const translate = useText();
  const [chosen, setChosen] = useState<AddOn>();
  const [method, setMethod] = useState<Method | undefined>(methods.card);
  // One more tap must not buy the same again. On a prepaid line there is no method to choose.
  const clear = () => (isPrepaid ? setChosen(undefined) : setMethod(undefined));
  const [buy, buying] = useAddOnPurchase(msisdn, isPrepaid, clear);
  const list = useOffers(addOnsFor(msisdn, isPrepaid));
  // After "Retry" the list has new records, and the pack may be gone.
  const addOn = list.rows.find(({ kind, code }) => kind === chosen?.kind && code === chosen.code);

  const packs = (kind: AddOn['kind']) => ({
    packs: list.rows.filter((row) => row.kind === kind),
    value: addOn,
    onChange: setChosen,
  });
  const byPoints = packs('points');

  return (
    <Screen
      header={<Header tx="AddOnData" />}
      busy={list.busy || buying}
      footer={
        <View style={styles.row}>
          {!isPrepaid && (
            <Button
              preset="secondary"
              tx="ViewHistory"
              style={styles.button}
              onPress={() => router.open('addOnDataHistory', { msisdn })}
            />
          )}
          <Button
            tx="AddOn"
            icon="arrowRight"
            style={styles.button}
            onPress={() => void buy(addOn, method)}
          />
        </View>
      }
    >
      <Card>
        <Text tx="RecipientNumber" preset="small" />
        <Text preset="title" numberOfLines={1} adjustsFontSizeToFit>
          {msisdn}
        </Text>
      </Card>
      <Packs title={translate('DataAddOnPackage')} {...packs('data')} />
      <Packs
        title={`${translate('SelectPackage')} (${translate('ViaLoyaltyPoints')})`}
        {...byPoints}
      />
      <Packs
        title={translate('ViaGrmData')}
        note={translate('ViaGrmDataExp')}
        {...packs('daily')}
      />
      {list.failed && <LoadFailed text={listFailure(list)} onRetry={() => void list.retry()} />}
      {byPoints.packs.length > 0 && (
        <Card style={styles.row}>
          <Text preset="strong" style={styles.button}>
            {translate('LoyalPointsCounter')}:
          </Text>
          <Text preset="heading">
            {points ?? '–'} {translate('pts').trim()}
          </Text>
        </Card>
      )}
      {!isPrepaid && list.loaded && (
        <MethodSelect
          value={method}
          onChange={setMethod}
          offers={methodsFor({ airtime: msisdn })}
        />
      )}
    </Screen>
  );
}

interface PacksProps {
  title: string;
  note?: string;
  packs: AddOn[];
  /** The chosen pack. It may be in one of the other lists. */
  value?: AddOn;
  onChange: (addOn: AddOn) => void;
}

function Packs({ title, note, packs, value, onChange }: PacksProps) {
  const translate = useText();
  if (!packs.length) return null;
  return (
    <View style={styles.packs}>
      <SectionTitle>{title}</SectionTitle>
      {note && <Text preset="small">{note}</Text>}
      <ChoiceGrid
        label={title}
        options={packs.map((pack) => ({
          value: pack.code,
          label: packText(pack, translate),
        }))}
        value={value && packs.includes(value) ? value.code : undefined}
        onChange={(code) => onChange(packs.find((pack) => pack.code === code)!)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: space.m, alignItems: 'center' },
  button: { flexGrow: 1 },
  packs: { gap: space.s },
});
