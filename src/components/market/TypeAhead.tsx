import { type ReactNode, type Ref, useState } from 'react';
import { StyleSheet, type TextInput } from 'react-native';

import type { MarketFunctions } from '#/api/market';
import { Touchable } from '#/components/Button';
import { TextField } from '#/components/fields/TextField';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { EmptyState } from '#/components/lists/EmptyState';
import { PagedList } from '#/components/lists/PagedList';
import { Icon } from '#/components/pictures/Icon';
import { Text } from '#/components/Text';
import { space, touch, usePalette } from '#/components/theme';
import { usePagedList } from '#/hooks/usePagedList';
import { useText } from '#/hooks/useText';
import { expectCode } from '#/utils/answers';
import { pageOf } from '#/utils/marketView';
import { ecommerceResponseMessage } from '#/utils/messages';
import { hasCode } from '#/utils/values';

interface Props {
  tone: 'market' | 'bexa';
  /** The phrases that the market proposes for a text. */
  suggest: MarketFunctions['searchIntellisense'];
  /** Looks for a phrase: the text as typed, or one that was proposed for it. */
  onSearch: (phrase: string, typed: string) => void;
  /** The field, for whoever leads back to it. */
  field?: Ref<TextInput>;
}

/** Looks for something in a market: phrases to choose from come with each letter. */
export function TypeAhead({ tone, suggest, onSearch, field }: Props) {
  const translate = useText();
  /** Nothing is asked for before the first letter. */
  const [text, setText] = useState<string>();
  const typed = text ?? '';
  const wanted = typed.trim() !== '';

  const list = usePagedList(async (page) => {
    if (text === undefined) return { rows: [], more: false };
    const answer = await suggest({ searchPhrase: text, page });
    // No phrase, or nothing that goes by it.
    if (hasCode(answer?.message, 1173, 1174)) return { rows: [], more: false };
    return pageOf(expectCode(answer, 1175), page);
  }, text);

  // Until the next phrases are there, those that still fit stay: nothing flickers from letter to letter.
  const [known, keep] = useState(list.rows);
  if (list.loaded && known !== list.rows) keep(list.rows);
  const fits = (phrase: string) =>
    wanted && phrase.toLowerCase().includes(typed.trim().toLowerCase());
  const phrases = known
    .map(({ searchString }) => searchString ?? '')
    .filter((phrase) => phrase && (list.loaded || fits(phrase)));

  const search = (phrase: string) => {
    if (phrase.trim()) onSearch(phrase, typed);
  };

  return (
    <Screen
      tone={tone}
      scroll={false}
      padded={false}
      header={
        <Header
          band="none"
          center={
            <TextField
              ref={field}
              autoFocus
              placeholder={translate('Search')}
              value={typed}
              onChangeText={setText}
              autoCorrect={false}
              returnKeyType="search"
              blurOnSubmit={wanted}
              onSubmitEditing={() => search(typed)}
            />
          }
        />
      }
    >
      <PagedList
        // With each letter the rows change; an indicator among them would only flicker.
        list={{ ...list, busy: false, rows: wanted ? [...phrases, undefined] : phrases }}
        rowKey={(phrase = '', at) => `${phrase} ${at}`}
        renderRow={(phrase) => (
          <Phrase onPress={() => search(phrase ?? typed)}>
            {phrase ?? (
              <>
                {'Search '}
                <Text preset="strong">{typed}</Text>
                {' in all shops'}
              </>
            )}
          </Phrase>
        )}
        header={
          wanted && list.ended && !phrases.length ? (
            <Text preset="small" role="status" style={styles.nothing}>
              {ecommerceResponseMessage(1174)}
            </Text>
          ) : null
        }
        empty={
          wanted ? null : (
            <EmptyState
              icon="search"
              title={translate('SearchMarket')}
              text={translate('SearchMarketText')}
            />
          )
        }
      />
    </Screen>
  );
}

interface PhraseProps {
  onPress: () => void;
  children: ReactNode;
}

function Phrase({ onPress, children }: PhraseProps) {
  const palette = usePalette();
  return (
    <Touchable onPress={onPress} style={[styles.phrase, { borderBottomColor: palette.line }]}>
      <Icon name="search" size={18} color={palette.inkFaint} />
      <Text numberOfLines={2} style={styles.text}>
        {children}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  phrase: {
    minHeight: touch + space.s,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    marginHorizontal: space.l,
    paddingVertical: space.s,
    borderBottomWidth: 1,
  },
  text: { flex: 1 },
  nothing: { paddingHorizontal: space.l, paddingVertical: space.m },
});
