import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { paymentApi } from '#/api/paymentApi';
import { Button, IconButton } from '#/components/Button';
import { CheckBox } from '#/components/fields/CheckBox';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { LoadFailed } from '#/components/lists/LoadFailed';
import { CardFace } from '#/components/pictures/CardFace';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { colors, space } from '#/components/theme';
import { AppConstants } from '#/config/appConstants';
import { usePayment } from '#/hooks/payments/usePayment';
import { atGateway } from '#/hooks/payments/ways';
import { useAppSelector } from '#/hooks/useAppStore';
import { useOnOpen } from '#/hooks/useOnOpen';
import { useSuccess } from '#/hooks/useSuccess';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { readSavedCards } from '#/store/savedCards';
import { currentUser, fullName, ownLine } from '#/store/selectors';
import { made } from '#/utils/answers';
import { ask } from '#/utils/dialog';

const { actionCodes, orderFrom } = AppConstants;
const most = 5;

/** The user's saved cards. The user can remove a card or add another. */
export function SavedCards() {
  const translate = useText();
  const success = useSuccess();
  const cards = useAppSelector((state) => state.savedCards.data);
  const user = useAppSelector(currentUser);
  const isPrepaid = useAppSelector(ownLine)?.userType === 'PREPAID';
  const [paysBills, setPaysBills] = useState(false);
  const isFull = cards.length >= most;

  /** Until the cards are known, nothing is drawn that they would push down. */
  const [isKnown, setKnown] = useState(cards.length > 0);
  const [read, reading, failure] = useTask(
    async () => {
      await readSavedCards();
      setKnown(true);
    },
    { reads: true, onFailure: 'retry' },
  );
  useOnOpen(read);

  const { pay, paying } = usePayment({ clear: () => setPaysBills(false), reload: read });
  const add = () => {
    const order = {
      actionKey: actionCodes.bindCard,
      orderFrom,
      msisdn: String(user?.MSISDN),
      description: `Bind card request for (${user?.MSISDN}) from KESTRELAPP`,
      paymentMethod: 2,
      userName: fullName(user),
      autoDebit: paysBills && !isPrepaid ? 1 : 0,
    } as const;
    const by = atGateway(order, { advice: 'CouldNotConfirm' });
    // The payment page has the cards read again, too, but says nothing if that fails.
    return pay({ by, success: translate('CardIsSaved'), after: read });
  };

  const [remove, removing] = useTask(
    async (SaveCardId: string) => {
      await made(paymentApi.unbindSavedCard({ SaveCardId }));
      void success('CardIsRemoved').then(read);
    },
    { reload: read },
  );

  const askToRemove = async (SaveCardId: string) => {
    const pressed = await ask({
      title: translate('Confirm'),
      text: translate('SavedCardConfirmRemoved'),
      buttons: [translate('Submit'), translate('Cancel')],
    });
    if (pressed === 0) await remove(SaveCardId);
  };

  return (
    <Screen
      header={<Header tx="SavedCards" />}
      busy={reading || removing || paying}
      onRefresh={read}
    >
      {failure && !reading && !cards.length && (
        <LoadFailed text={failure} onRetry={() => void read()} />
      )}
      {cards.map(({ SavedCardId, CardNumber, CardName }) => (
        <View key={SavedCardId} style={styles.card}>
          <CardFace scale={0.75} number={CardNumber} name={CardName} />
          <IconButton
            icon="trash"
            color={colors.danger}
            label="Delete"
            about={CardNumber}
            onPress={() => askToRemove(SavedCardId)}
          />
        </View>
      ))}
      {(isKnown || failure) && (
        <>
          <SectionTitle tx="SavedCardsTitle" />
          <Text tx="SavedCardsDescription" />
          <Text tx="AutoDebitNote" preset="small" style={styles.note} />
          {!isPrepaid && (
            <CheckBox
              label={translate('SavedCardsAutoDebit')}
              checked={paysBills}
              disabled={isFull}
              onChange={setPaysBills}
            >
              <Text tx="SavedCardsAutoDebit" />
            </CheckBox>
          )}
          {isFull && <Text tx="SavedCardsMax" preset="small" center />}
          <Button tx="AddNewCard" disabled={isFull} onPress={add} />
        </>
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: space.m,
  },
  note: { fontStyle: 'italic' },
});
