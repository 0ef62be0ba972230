import { useRef } from 'react';
import type { TextInput } from 'react-native';

import { bexaMarketApi } from '#/api/bexaMarketApi';
import { miniMarketApi } from '#/api/miniMarketApi';
import { TypeAhead } from '#/components/market/TypeAhead';
import { useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { useOnFocus } from '#/hooks/useOnFocus';
import { isSignedIn } from '#/store/selectors';

/** Searches for products of the dealers' market. */
export function BexaSearch() {
  const field = useRef<TextInput>(null);
  /** True when the user comes back to change the phrase. */
  const changing = useRef(false);
  const router = useRouter();
  const signedIn = useAppSelector(isSignedIn);
  useOnFocus(() => {
    if (changing.current) field.current?.focus();
    changing.current = false;
  });
  return (
    <TypeAhead
      tone="bexa"
      field={field}
      suggest={bexaMarketApi.searchIntellisense}
      onSearch={(searchPhrase, searchName) => {
        // Only fills the list of recent searches, so a failure can be ignored.
        if (signedIn) miniMarketApi.storeRecentSearch({ searchName }).catch(() => {});
        router.open('BEXASearchResult', { searchPhrase, onBack: () => (changing.current = true) });
      }}
    />
  );
}
