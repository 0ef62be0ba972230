import { miniMarketApi } from '#/api/miniMarketApi';
import { TypeAhead } from '#/components/market/TypeAhead';
import { useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { isSignedIn } from '#/store/selectors';

/** Searches for products of the mini market. */
export function MarketSearch({ onSearch }: { onSearch?: (phrase: string) => void }) {
  const router = useRouter();
  return (
    <TypeAhead
      tone="market"
      suggest={miniMarketApi.searchIntellisense}
      onSearch={(searchPhrase) => {
        onSearch?.(searchPhrase);
        router.push('SearchResults', { searchPhrase });
      }}
    />
  );
}

/** The same page, opened from the app's own search. It adds each phrase to the user's recent searches. */
export function RememberedSearch() {
  const signedIn = useAppSelector(isSignedIn);
  const remember = (searchName: string) => {
    // Only fills the list of recent searches, so a failure can be ignored.
    if (signedIn) miniMarketApi.storeRecentSearch({ searchName }).catch(() => {});
  };
  return <MarketSearch onSearch={remember} />;
}
