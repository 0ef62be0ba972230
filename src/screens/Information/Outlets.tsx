import { StyleSheet, View } from 'react-native';

import { device } from '#/api/device';
import { informationApi, type StoreLocation } from '#/api/informationApi';
import { Touchable } from '#/components/Button';
import { EmptyState } from '#/components/lists/EmptyState';
import { ListScreen } from '#/components/lists/ListScreen';
import { Icon } from '#/components/pictures/Icon';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { colors, space } from '#/components/theme';
import { openOutside } from '#/hooks/openOutside';
import { useListDialog, usePagedList } from '#/hooks/usePagedList';
import { useText } from '#/hooks/useText';
import type { TextKey } from '#/i18n/types';
import { EmptyListIllustration } from '#/images/Illustrations';
import { accepted } from '#/utils/answers';
import { ask } from '#/utils/dialog';
import { hasCode } from '#/utils/values';
import { mapLink } from './mapLink';

/** Makes the page of the operator's own care centres, which can be shown on a map, or the page of its dealers. */
const outlets = (storeType: 1 | 2, tx: TextKey) =>
  function Outlets() {
    const translate = useText();
    const list = usePagedList(async (page) => {
      const answer = await informationApi.getSelfCareCenters({ storeType, page });
      const { message, results, record } = answer;
      accepted(answer, record);
      const found = hasCode(message, 8510) ? results : hasCode(message, 8250) ? record : undefined;
      return { rows: found?.docs ?? [], more: page < Number(record.totalPages) };
    });
    useListDialog(list);

    return (
      <ListScreen
        tx={tx}
        list={list}
        rowKey={({ _id }) => String(_id)}
        row={(outlet) => <Outlet outlet={outlet} onMap={storeType === 1} />}
        divided
        empty={
          <EmptyState
            picture={EmptyListIllustration}
            title={translate('NothingHere')}
            text={translate('NothingHereCareCenter')}
          />
        }
      >
        <SectionTitle tx="Lists" style={styles.title} />
      </ListScreen>
    );
  };

export const SelfCareCenter = outlets(1, 'CareCenter');
export const DAROStore = outlets(2, 'DAROStore');

function Outlet({ outlet, onMap }: { outlet: StoreLocation; onMap: boolean }) {
  const translate = useText();
  const { osType } = device;
  const { branch = '', fullAddress, contact } = outlet;

  const showMap = async () => {
    if (await openOutside(mapLink(outlet, osType))) return;
    const missing = osType === 'ios' ? 'NoNavigationAppIos' : 'NoNavigationAppAndroid';
    await ask({ kind: 'warning', text: translate(missing), buttons: [translate('Back')] });
  };

  return (
    <View style={styles.outlet}>
      <View style={styles.texts}>
        <Text preset="heading">{branch}</Text>
        <Text color={colors.inkSoft}>{fullAddress}</Text>
        <Text preset="strong">{`${translate('Contact')}: ${contact ?? '–'}`}</Text>
      </View>
      {onMap && (
        <Touchable
          label={`${translate('ShowOnMap')}, ${branch}, 0M`}
          onPress={() => void showMap()}
          style={styles.map}
        >
          <Icon name="location" color={colors.accent} />
          <Text preset="tiny">0M</Text>
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  title: { paddingTop: space.l, paddingBottom: space.s, paddingHorizontal: space.l },
  outlet: { flexDirection: 'row' },
  texts: { flex: 1, gap: space.xs },
  map: { width: 44, alignItems: 'center', gap: 2 },
});
