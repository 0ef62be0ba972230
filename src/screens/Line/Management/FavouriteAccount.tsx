/*
 * Shows the account of one favourite number, which comes with its nickname from the route, and
 * lets the user edit or remove it. On focus, `load` reads the line twice, first for the balances
 * and then for the data subscription, and `FavouriteLine` gets both results. The state of `line`
 * decides the body: nothing before the first reading, the balances after a successful one, and an
 * offer to retry if it is null while no reading runs. Removal is a task of its own, which asks the
 * store for the favourites again and then goes back.
 */
import { useState } from 'react';

import type { SubscriberLine } from '#/api/dashboardApi';
import { lineApi } from '#/api/lineApi';
import { Button, IconButton } from '#/components/Button';
import { LoadFailed } from '#/components/lists/LoadFailed';
import { colors } from '#/components/theme';
import { useParams, useRouter } from '#/hooks/navigation';
import { useAppDispatch } from '#/hooks/useAppStore';
import { useOnFocus } from '#/hooks/useOnFocus';
import { useSuccess } from '#/hooks/useSuccess';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { getSublineRequest } from '#/store/actions';
import { readLine } from '#/store/readLine';
import { made } from '#/utils/answers';
import { ask } from '#/utils/dialog';
import { lineView } from '#/utils/lineView';
import { AccountScreen } from '../AccountScreen';
import { FavouriteLine } from './FavouriteLine';

interface Params {
  msisdn: string;
  nickname: string;
}

/** The account of a favourite number, with its balances and what the user can buy for it. */
export function FavouriteAccount() {
  const { msisdn = '', nickname = '' } = useParams<Params>();
  const translate = useText();
  const router = useRouter();
  const dispatch = useAppDispatch();
  const success = useSuccess();
  /** Undefined before the first reading, null until one has succeeded. */
  const [line, setLine] = useState<SubscriberLine | null>();
  /** The same line with its data subscription. */
  const [subProfile, setSubProfile] = useState<SubscriberLine>();
  /** The user has just ended the data subscription. The service may still return it. */
  const [hasEnded, setEnded] = useState(false);

  const [load, loading] = useTask(
    async () => {
      // Turns undefined into null before the request, so that a failed first reading leaves null
      // and brings up the retry. A line read earlier is kept, so its balances stay on the page
      // during a refresh.
      setLine((known) => known ?? null);
      // Stored before the second reading starts, so the balances don't wait for the subscription
      // and remain if that reading fails.
      setLine(await readLine(msisdn, 'anybody'));
      setSubProfile(await readLine(msisdn, 'account'));
    },
    { reads: true },
  );
  useOnFocus(load);

  const readFavourites = () => dispatch(getSublineRequest());
  const [remove, removing] = useTask(
    async () => {
      await made(lineApi.removeSubline({ SubMsisdn: msisdn }));
      readFavourites();
      // Going back waits for the success message, but the task doesn't wait for either.
      void success('RemoveAccountSuccess', 'Back').then(router.back);
    },
    { reload: readFavourites },
  );
  const askToRemove = async () => {
    const pressed = await ask({
      title: translate('RemoveAccountConfirmTitle'),
      text: translate('RemoveAccountConfirmMessage'),
      buttons: [translate('Yes'), translate('No')],
    });
    // Yes is the first button, so only position 0 starts the removal.
    if (pressed === 0) void remove();
  };

  const info = line?.SubscriberInfo ?? {};
  // Also selects the source of the header's facts. A family line shows its account number and the
  // creation date of its group, another line shows `effectiveOn` and no account number.
  const inFamily = !!line?.isFamily;

  return (
    <AccountScreen
      busy={loading || removing}
      onRefresh={load}
      name={nickname || msisdn}
      plan={line ? (inFamily && info.plan_name) || lineView(line).plan : undefined}
      number={msisdn}
      account={inFamily ? info.account_number : undefined}
      since={inFamily ? line?.GroupInfo?.creation_date : info.effectiveOn}
      right={
        <IconButton
          icon="edit"
          color={colors.onNavy}
          label="EditFavouriteAccount"
          onPress={() => router.replace('AddFavorite', { isEdit: true, msisdn, nickname })}
        />
      }
    >
      {line && (
        <FavouriteLine
          line={line}
          subProfile={
            hasEnded && subProfile ? { ...subProfile, DataBalance: undefined } : subProfile
          }
          onRefreshAccount={load}
          endDataSubImmediately={setEnded}
        />
      )}
      {line === null && !loading && (
        <LoadFailed text={translate('FailedToRetrieveSubscriberProfile')} onRetry={load} />
      )}
      {line !== undefined && <Button preset="danger" tx="RemoveAccount" onPress={askToRemove} />}
    </AccountScreen>
  );
}
