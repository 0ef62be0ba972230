/*
 * Turns the text of a search field into a list of suggested phrases and hands the chosen one to
 * `onSearch`. Each change of `text` goes to `usePagedList`, whose loader asks `suggest` page by
 * page. The loaded rows are copied into `known`, from which `phrases` is derived, so that
 * something can be shown between two answers. Submitting the field, pressing a phrase and pressing
 * the last row all end in `search`.
 */
import { type ReactNode, type Ref, useState } from 'react';
import { StyleSheet, type TextInput } from 'react-native';

import type { MarketFunctions } from '#/api/market';
import { IconButton, Touchable } from '#/components/Button';
import { SearchField } from '#/components/fields/SearchField';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { EmptyState } from '#/components/lists/EmptyState';
import { PagedList } from '#/components/lists/PagedList';
import { Icon } from '#/components/pictures/Icon';
import { Text } from '#/components/Text';
import { space, tones, touch, usePalette } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { usePagedList } from '#/hooks/usePagedList';
import { useText } from '#/hooks/useText';
import { grantedAtMarket } from '#/utils/answers';
import { pageOf } from '#/utils/marketView';
import { ecommerceResponseMessage } from '#/utils/messages';
import { hasCode } from '#/utils/values';

interface Props {
  /**
   * Sets the colours of the screen. With 'market', the search field also gets a ground of its own.
   */
  tone: 'market' | 'bexa';
  /** Reads the phrases that the market suggests for a text. */
  suggest: MarketFunctions['searchIntellisense'];
  /** Called with the phrase to search for, which is the typed text or a suggestion. */
  onSearch: (phrase: string, typed: string) => void;
  /** The text field, for a screen that gives it the focus again. */
  field?: Ref<TextInput>;
}

/** The search of a market. Suggests phrases with each letter. */
export function TypeAhead({ tone, suggest, onSearch, field }: Props) {
  const router = useRouter();
  const translate = useText();
  const palette = tones[tone];
  /** Undefined until the first letter is typed. Nothing is requested before. */
  const [text, setText] = useState<string>();
  const typed = text ?? '';
  // Spaces alone don't count as a search: they bring up the same introduction as an untouched
  // field.
  const wanted = typed.trim() !== '';

  // A field that was typed in and then cleared holds '' instead of undefined, so it still calls
  // `suggest`. Both codes below count as an empty result, not as a failure, and must be checked
  // before `grantedAtMarket`, which is given 1175.
  const list = usePagedList(async (page) => {
    if (text === undefined) return { rows: [], more: false };
    const answer = await suggest({ searchPhrase: text, page });
    // 1173: no phrase given. 1174: nothing found.
    if (hasCode(answer?.message, 1173, 1174)) return { rows: [], more: false };
    return pageOf(grantedAtMarket(answer, 1175), page);
  }, text);

  // While the next phrases load, the old ones that still match stay, so that the list doesn't flicker.
  const [known, keep] = useState(list.rows);
  // Sets state while rendering, so React renders again at once with the new rows, before the
  // children show the old ones. The comparison ends this after one round, provided that
  // `list.rows` stays the same array between renders.
  if (list.loaded && known !== list.rows) keep(list.rows);
  // Ignores case and outer spaces: while the answer for "sho" is loading, "Shoes" stays and "Hat"
  // goes.
  const fits = (phrase: string) =>
    wanted && phrase.toLowerCase().includes(typed.trim().toLowerCase());
  // Once loaded, the market's phrases are shown even if they don't contain the typed text. Entries
  // without a `searchString` are dropped in either case.
  const phrases = known
    .map(({ searchString }) => searchString ?? '')
    .filter((phrase) => phrase && (list.loaded || fits(phrase)));

  // Blank text is ignored. The phrase is passed on untrimmed, together with what was typed, so the
  // receiver can tell a suggestion from the buyer's own words.
  const search = (phrase: string) => {
    if (phrase.trim()) onSearch(phrase, typed);
  };

  // The `undefined` added to the rows becomes the last row, which searches for the typed text
  // itself. Because of it the list is never empty while there is text, so the message that nothing
  // was found has to go into the header, and `empty` serves only for a blank field. The index in
  // the row key keeps equal phrases apart.
  return (
    <Screen
      tone={tone}
      scroll={false}
      padded={false}
      header={
        <Header
          back={false}
          center={
            <SearchField
              ref={field}
              autoFocus
              ground={tone === 'market' ? palette.line : undefined}
              placeholderTextColor={palette.inkSoft}
              left={<IconButton icon="chevronLeft" label="Back" onPress={router.back} />}
              value={typed}
              onChangeText={setText}
              blurOnSubmit={wanted}
              onSubmitEditing={() => search(typed)}
            />
          }
        />
      }
    >
      <PagedList
        // The rows change with each letter, and a busy indicator would flicker.
        list={{ ...list, busy: false, rows: wanted ? [...phrases, undefined] : phrases }}
        rowKey={(phrase = '', at) => `${phrase} ${at}`}
        renderRow={(phrase) => (
          <Phrase onPress={() => search(phrase ?? typed)}>
            {phrase ?? (
              <Text style={styles.everywhere}>
                {'Search '}
                <Text preset="strong">{typed}</Text>
                {' in all shops'}
              </Text>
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
  everywhere: { fontStyle: 'italic' },
  nothing: { paddingHorizontal: space.l, paddingVertical: space.m },
});
