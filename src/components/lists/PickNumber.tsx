import { type ReactNode, useState } from 'react';
import { SectionList, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Row } from '#/components/Card';
import { SearchField } from '#/components/fields/SearchField';
import { Text } from '#/components/Text';
import { colors, column, radius, space } from '#/components/theme';
import { useText } from '#/hooks/useText';
import { EmptyState } from './EmptyState';

/** A number and the user's name for it. */
export interface KnownNumber {
  name: string;
  number: string;
  /** The first letter of a contact's name. */
  initial?: string;
}

interface Props {
  groups: { title: string; numbers: KnownNumber[] }[];
  onPick: (number: string) => void;
  /** Shown when there is no number at all. */
  empty?: ReactNode;
  placeholder?: string;
}

const includes = (text: string, part: string) => text.toLowerCase().includes(part.toLowerCase());

/** A list of numbers, with a search by name or digits. A tap picks a number. */
export function PickNumber({ groups, onPick, empty, placeholder }: Props) {
  const translate = useText();
  const { bottom } = useSafeAreaInsets();
  const [search, setSearch] = useState('');
  const typed = search.trim();
  const digits = typed.replace(/\D/g, '');

  const wanted = ({ name, number }: KnownNumber) => {
    if (!typed) return !search;
    const bare = number.replace(/\s/g, '');
    return includes(name, typed) || bare.includes(typed) || (!!digits && bare.includes(digits));
  };
  const sections = groups
    .map(({ title, numbers }) => ({ title, data: numbers.filter(wanted) }))
    .filter(({ data }) => data.length);

  if (!groups.some(({ numbers }) => numbers.length)) return empty;
  return (
    <>
      <View style={styles.search}>
        <SearchField placeholder={placeholder} value={search} onChangeText={setSearch} />
      </View>
      <SectionList
        sections={sections}
        keyExtractor={({ name, number }) => `${number} ${name}`}
        keyboardShouldPersistTaps="handled"
        stickySectionHeadersEnabled={false}
        windowSize={5}
        maxToRenderPerBatch={5}
        contentContainerStyle={[styles.list, { paddingBottom: bottom + space.xl }]}
        renderSectionHeader={({ section }) => (
          <Text preset="label" role="heading" aria-level={2} style={styles.heading}>
            {section.title}
          </Text>
        )}
        renderItem={({ item: { name, number, initial }, index, section }) => (
          <View
            style={[
              styles.row,
              index === 0 && styles.first,
              index === section.data.length - 1 && styles.last,
            ]}
          >
            <Row
              icon={initial === undefined ? 'phone' : undefined}
              left={initial !== undefined && <Initial letter={initial} />}
              title={name}
              subtitle={number}
              onPress={() => onPick(number)}
            />
          </View>
        )}
        ListEmptyComponent={
          <EmptyState
            icon="search"
            title={translate('NoResultFound')}
            text={translate('TryAnotherWord')}
          />
        }
      />
    </>
  );
}

const Initial = ({ letter }: { letter: string }) => (
  <View aria-hidden style={styles.initial}>
    <Text preset="strong" color="#FFFFFF">
      {letter.toUpperCase()}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  search: { ...column, padding: space.l, paddingBottom: 0 },
  list: { ...column, padding: space.l, paddingTop: 0 },
  heading: { paddingTop: space.l, paddingBottom: space.s },
  row: { paddingHorizontal: space.l, backgroundColor: colors.surface },
  initial: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#8196A7',
  },
  first: { borderTopLeftRadius: radius.l, borderTopRightRadius: radius.l },
  last: { borderBottomLeftRadius: radius.l, borderBottomRightRadius: radius.l },
});
