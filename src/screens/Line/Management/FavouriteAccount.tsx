import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { SubscriberLine } from '#/api/dashboardApi';
import { lineApi } from '#/api/lineApi';
import { Button, IconButton } from '#/components/Button';
import { Screen } from '#/components/frames/Screen';
import { LoadFailed } from '#/components/lists/LoadFailed';
import { colors, space } from '#/components/theme';
import { confirmed } from '#/hooks/confirmed';
import { findLine } from '#/hooks/findLine';
import { useParams, useRouter } from '#/hooks/navigation';
import { useAppDispatch } from '#/hooks/useAppStore';
import { useOnFocus } from '#/hooks/useOnFocus';
import { useSuccess } from '#/hooks/useSuccess';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { getSublineRequest } from '#/store/actions';
import { readFavourites } from '#/store/favourites';
import { accepted, orFound } from '#/utils/answers';
import { ask } from '#/utils/dialog';
import { lineView } from '#/utils/lineView';
import { isYes, sameNumber } from '#/utils/values';
import { AccountHead } from '../AccountHead';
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
  /** The user has just ended the data subscription. The service may still return it. */
  const [hasEnded, setEnded] = useState(false);

  const [load, loading] = useTask(async () => {
    setLine((known) => known ?? null);
    setLine(await findLine(msisdn, null));
  });
  useOnFocus(load);

  const reload = () => dispatch(getSublineRequest());
  const [remove, removing] = useTask(async () => {
    const send = async () =>
      accepted(await confirmed(lineApi.removeSubline({ SubMsisdn: msisdn }), reload));
    // A number that is no longer there has been removed.
    await orFound(send, async () => {
      const left = await readFavourites();
      return left.every(({ SubLineMSISDN }) => !sameNumber(SubLineMSISDN, msisdn)) || undefined;
    });
    reload();
    void success('RemoveAccountSuccess', 'Back').then(router.back);
  });
  const askToRemove = async () => {
    const pressed = await ask({
      title: translate('RemoveAccountConfirmTitle'),
      text: translate('RemoveAccountConfirmMessage'),
      buttons: [translate('Yes'), translate('No')],
    });
    if (pressed === 0) void remove();
  };

  const info = line?.SubscriberInfo ?? {};
  const inFamily = isYes(line?.isFamily);

  return (
    <Screen padded={false} busy={loading || removing} onRefresh={load}>
      <AccountHead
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
      />
      <View style={styles.content}>
        {line && (
          <FavouriteLine
            line={hasEnded ? { ...line, DataBalance: undefined } : line}
            onRefreshAccount={load}
            endDataSubImmediately={setEnded}
          />
        )}
        {line === null && !loading && (
          <LoadFailed text={translate('FailedToRetrieveSubscriberProfile')} onRetry={load} />
        )}
        {line !== undefined && <Button preset="danger" tx="RemoveAccount" onPress={askToRemove} />}
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  content: { padding: space.l, paddingBottom: 0, gap: space.m },
});
