import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { Button, Touchable } from '#/components/Button';
import { Overlay } from '#/components/dialogs/Overlay';
import { SegmentSwitch } from '#/components/fields/SegmentSwitch';
import { EmptyState } from '#/components/lists/EmptyState';
import { PagedList } from '#/components/lists/PagedList';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { colors, radius, space } from '#/components/theme';
import { keptList } from '#/hooks/keptList';
import { useAppSelector } from '#/hooks/useAppStore';
import { useFavourites } from '#/hooks/useFavourites';
import { useText } from '#/hooks/useText';
import { pullProfiles } from '#/store/lines';
import { ownLine } from '#/store/selectors';
import { sameNumber } from '#/utils/values';
import { takesPass } from './happyHour';

interface Props {
  open: boolean;
  onSelect: (msisdn: string) => void;
  onClose: () => void;
}

/** Asks which number gets a season pass: one of the user's lines, or a favourite number. */
export function LinePickerModal({ open, ...props }: Props) {
  // The choice is kept when the dialog closes, for another try.
  const [tab, setTab] = useState<Tab>('LineAccount');
  const [selected, setSelected] = useState<string>();
  return (
    <Overlay open={open} onBack={props.onClose}>
      <Picker {...props} {...{ tab, setTab, selected, setSelected }} />
    </Overlay>
  );
}

const tabs = ['LineAccount', 'FavouriteNumber'] as const;
type Tab = (typeof tabs)[number];

interface PickerProps extends Omit<Props, 'open'> {
  tab: Tab;
  setTab: (tab: Tab) => void;
  selected?: string;
  setSelected: (msisdn: string) => void;
}

function Picker({ tab, setTab, selected, setSelected, onSelect, onClose }: PickerProps) {
  const translate = useText();
  const { width, height } = useWindowDimensions();
  const size = { width: Math.min(width * 0.8, 335), height: Math.min(height * 0.8, 442) };
  return (
    <View role="dialog" aria-label={translate('SelectYourNumber')} style={[styles.box, size]}>
      <SectionTitle tx="SelectYourNumber" center />
      <SegmentSwitch
        label={translate('SelectYourNumber')}
        options={tabs.map((value) => ({ value, label: translate(value) }))}
        value={tab}
        onChange={setTab}
      />
      <View style={styles.list}>
        {tab === 'LineAccount' ? (
          <OwnLines selected={selected} onPick={setSelected} />
        ) : (
          <Favourites selected={selected} onPick={setSelected} />
        )}
      </View>
      <View style={styles.buttons}>
        <Button
          tx="Select"
          small
          disabled={!selected}
          onPress={() => selected && onSelect(selected)}
          style={styles.button}
        />
        <Button tx="Cancel" preset="secondary" small onPress={onClose} style={styles.button} />
      </View>
    </View>
  );
}

interface ListProps {
  selected?: string;
  onPick: (msisdn: string) => void;
}

function OwnLines({ selected, onPick }: ListProps) {
  const profiles = useAppSelector((state) => state.root.lineNumberProfile);
  const loading = useAppSelector((state) => state.root.loadingProfiles);
  const main = useAppSelector(ownLine)?.msisdn;
  const translate = useText();
  const lines = profiles.flatMap(({ data }) => (data && takesPass(data) ? data.msisdn : []));
  return (
    <PagedList
      list={{ ...keptList(lines, pullProfiles, { loaded: !loading }), busy: loading }}
      rowKey={(msisdn) => msisdn}
      renderRow={(msisdn) => (
        <Choice
          msisdn={msisdn}
          note={sameNumber(msisdn, main) ? translate('MainNumber') : undefined}
          chosen={msisdn === selected}
          onPick={onPick}
        />
      )}
      empty={
        <EmptyState
          icon="sim"
          title="NOTHING HERE"
          text={translate('NoLineNumbersForSeasonPass')}
        />
      }
    />
  );
}

function Favourites({ selected, onPick }: ListProps) {
  const translate = useText();
  return (
    <PagedList
      list={useFavourites()}
      rowKey={({ SubLineMSISDN }, at) => `${SubLineMSISDN} ${at}`}
      renderRow={({ SubLineMSISDN: msisdn, NickName }) => (
        <Choice msisdn={msisdn} note={NickName} chosen={msisdn === selected} onPick={onPick} />
      )}
      empty={<EmptyState icon="star" title={translate('NoFavouriteNumber')} />}
    />
  );
}

interface ChoiceProps {
  msisdn: string;
  note?: string;
  chosen: boolean;
  onPick: (msisdn: string) => void;
}

const Choice = ({ msisdn, note, chosen, onPick }: ChoiceProps) => (
  <Touchable
    role="radio"
    aria-checked={chosen}
    onPress={() => onPick(msisdn)}
    style={[styles.choice, chosen && styles.chosen]}
  >
    <View style={styles.words}>
      <Text preset="strong">{msisdn}</Text>
      {note && <Text preset="small">{note}</Text>}
    </View>
    {chosen && <View style={styles.dot} />}
  </Touchable>
);

const styles = StyleSheet.create({
  box: { gap: space.m, padding: space.l, borderRadius: radius.xl, backgroundColor: colors.surface },
  list: { flex: 1 },
  buttons: { flexDirection: 'row', gap: space.s },
  button: { flex: 1 },
  choice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    marginBottom: space.s,
    paddingHorizontal: space.l,
    paddingVertical: space.s,
    borderWidth: 1.5,
    borderColor: colors.line,
    borderRadius: radius.m,
  },
  chosen: { borderColor: colors.accent, backgroundColor: colors.accentSoft },
  words: { flex: 1 },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: colors.accent },
});
