import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type PurchasedSoftpin, softpinApi } from '#/api/softpinApi';
import { Button } from '#/components/Button';
import { CheckBox } from '#/components/fields/CheckBox';
import { SegmentSwitch } from '#/components/fields/SegmentSwitch';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { EmptyState } from '#/components/lists/EmptyState';
import { PagedList } from '#/components/lists/PagedList';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { column, space } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { useListDialog, usePagedList } from '#/hooks/usePagedList';
import { useText } from '#/hooks/useText';
import { EmptyListIllustrationDark } from '#/images/Illustrations';
import { mainNumber } from '#/store/selectors';
import { accepted } from '#/utils/answers';
import { hasCode } from '#/utils/values';
import { SoftpinCard } from './SoftpinCard';
import { softpinTabs } from './softpinTabs';

/** The top-up PINs that the user has bought, with a tab for each state. */
export function Softpin() {
  const translate = useText();
  const router = useRouter();
  const msisdn = useAppSelector(mainNumber);
  const [shown, setShown] = useState(0);
  const [filtered, setFiltered] = useState(false);
  const tab = softpinTabs[shown]!;
  const { state, filter } = tab;
  const choice = `${state} ${filtered}`;
  /** What the service needs to return the next page, for each tab and filter. */
  const following = useRef<Record<string, string | undefined>>({});
  /** The last rows of each tab. They show until the tab has been read again. */
  const [held, setHeld] = useState<Record<string, PurchasedSoftpin[]>>({});

  const list = usePagedList<PurchasedSoftpin>(async (page) => {
    const next = page > 1 ? following.current[choice] : undefined;
    const answer = await softpinApi.getPurchasedSoftpin({
      query: { filtered, msisdn, state },
      next,
    });
    const { message, record } = answer ?? {};
    if (!hasCode(message, 8219) || !record) {
      // On the first page a refusal means that there are no PINs, but an empty answer is an error: the PINs
      // that the user has paid for must not seem lost. On later pages both are errors, and the rows stay.
      accepted(answer, page === 1 && message !== undefined);
      return { rows: [], more: false };
    }
    following.current[choice] = record.next;
    return {
      rows: [record.docs ?? []].flat(),
      more: page < Number(record.totalPages),
    };
  }, choice);
  useListDialog(list);

  const rows = list.loaded ? list.rows : (held[state] ?? []);

  const open = (at: number) => {
    setHeld({ ...held, [state]: rows });
    setShown(at);
  };

  return (
    <Screen
      scroll={false}
      padded={false}
      header={
        <Header
          tx="Rezarazo"
          band="gradient"
          below={
            <SegmentSwitch
              label={translate('Rezarazo')}
              tone="dark"
              options={softpinTabs.map(({ tx }, value) => ({ value, label: translate(tx) }))}
              value={shown}
              onChange={open}
            />
          }
        />
      }
    >
      <View style={styles.head}>
        <SectionTitle tx={tab.title} style={styles.title} />
        {filter && (
          <View>
            <CheckBox label={translate(filter)} checked={filtered} onChange={setFiltered}>
              <Text tx={filter} />
            </CheckBox>
          </View>
        )}
      </View>
      <PagedList
        padded
        list={{ ...list, rows }}
        rowKey={({ _id }, at) => String(_id ?? at)}
        rowHeight={169}
        renderRow={(pin) => (
          <SoftpinCard
            pin={pin}
            tab={tab}
            onRedeem={() =>
              router.open('SoftpinDetail', { selectedItem: pin, onRefresh: list.restart })
            }
          />
        )}
        empty={
          <EmptyState
            picture={EmptyListIllustrationDark}
            title={translate('Youdonthaveoneyet')}
            text={translate('SoftpinsHere')}
          />
        }
        ended="ReachedEnd"
        footer={
          rows.length > 0 && (
            <Button tx="LoadMore" preset="plain" onPress={() => void list.loadMore()} />
          )
        }
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  head: {
    ...column,
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.l,
  },
  title: { flex: 1 },
});
