import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type BillerAccount, lifestyleApi } from '#/api/lifestyleApi';
import { seenSince } from '#/api/once';
import { Button } from '#/components/Button';
import { Chips } from '#/components/fields/Chips';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { EmptyState } from '#/components/lists/EmptyState';
import { PagedList } from '#/components/lists/PagedList';
import { column, space } from '#/components/theme';
import {
  AccountProductTab,
  BILTRO_COLOR_ACTION,
  type BillCategory,
  SubmitTypes,
} from '#/config/lifestyle';
import { useParams } from '#/hooks/navigation';
import { usePagedList } from '#/hooks/usePagedList';
import { useTask } from '#/hooks/useTask';
import { isTurnedDown, Unconfirmed } from '#/utils/answers';
import { ask } from '#/utils/dialog';
import { BillerAccountCard } from './BillerAccountCard';
import { BillerAccountForm } from './BillerAccountForm';
import { itemsOf } from './itemsOf';
import { marketMembersOnly } from './marketMembersOnly';

const tabs = AccountProductTab.map(({ id, title }) => ({ value: id, label: title }));
const { ALERT, RETRY, SUCCESS } = BILTRO_COLOR_ACTION;

/** The accounts that the user has saved for bills and reloads. */
function Accounts() {
  const params = useParams<{ category: BillCategory }>();
  const [tab, setTab] = useState(0);
  const [category, setCategory] = useState(params.category ?? null);
  /** The account in the form. Empty for a new one, undefined while the form is closed. */
  const [edited, setEdited] = useState<Partial<BillerAccount>>();

  const list = usePagedList(async () => {
    const answer = await lifestyleApi.getAccounts({ categories: category ?? '', limit: 50 });
    seenSince(lifestyleApi.saveAccount);
    return { rows: itemsOf(answer), more: false };
  }, category);

  const choose = (next: number) => {
    const { value } = AccountProductTab[next]!;
    setTab(next);
    if (value === category) void list.restart();
    else setCategory(value);
  };

  const [remove, removing] = useTask(
    async ({ ID }: BillerAccount) => {
      const pressed = await ask({
        kind: 'warning',
        text: 'The action will be permanent. Are you sure you want to delete this contact number ?',
        buttons: ['Yes, delete it', 'No, thank you'],
        color: ALERT,
        close: true,
      });
      if (pressed !== 0) return;
      const isGone = await lifestyleApi.deleteFavouriteAccount({ ID }).then(
        (answer) => !answer,
        (failure) => {
          if (isTurnedDown(failure)) return false;
          throw new Unconfirmed();
        },
      );
      await ask({
        kind: isGone ? 'success' : 'error',
        text: isGone
          ? 'The account has been successfully deleted !'
          : 'Something went wrong, Try again later!',
        buttons: ['Close'],
        about: 'app',
        color: isGone ? SUCCESS : RETRY,
        close: true,
      });
      await list.restart();
    },
    { reload: list.restart },
  );

  const closeForm = () => {
    setEdited(undefined);
    void list.restart();
  };

  return (
    <Screen
      tone="market"
      header={<Header band="none" title="Account" />}
      busy={removing}
      scroll={false}
      padded={false}
    >
      <Chips label="Product" options={tabs} value={tab} onPress={choose} />
      <View style={[column, styles.add]}>
        <Button preset="soft" icon="plus" text="Add New Info" onPress={() => setEdited({})} />
      </View>
      <PagedList
        padded
        list={list}
        rowKey={({ ID }) => String(ID)}
        renderRow={(account) => (
          <BillerAccountCard
            account={account}
            onEdit={() => setEdited(account)}
            onRemove={() => void remove(account)}
          />
        )}
        empty={
          <EmptyState
            icon="contacts"
            title="No Account Found"
            text="Add your accounts at the + button"
          />
        }
      />
      {edited && (
        <BillerAccountForm
          method={edited.ID === undefined ? SubmitTypes.ADD : SubmitTypes.EDIT}
          accountInfo={edited}
          onClose={closeForm}
        />
      )}
    </Screen>
  );
}

export const BillerAccounts = marketMembersOnly(Accounts);

const styles = StyleSheet.create({ add: { paddingHorizontal: space.l, paddingTop: space.s } });
