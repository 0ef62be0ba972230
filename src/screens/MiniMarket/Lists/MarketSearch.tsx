import { miniMarketApi } from '#/api/miniMarketApi';
import { TypeAhead } from '#/components/market/TypeAhead';
import { useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { isSignedIn } from '#/store/selectors';

/** Looks for products of the mini market. */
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

/** The same, opened from the app's own search, which lists what somebody has looked for before. */
export function RememberedSearch() {
  const signedIn = useAppSelector(isSignedIn);
  const remember = (searchName: string) => {
    // Nobody waits for it, and without it nothing is lost.
    if (signedIn) miniMarketApi.storeRecentSearch({ searchName }).catch(() => {});
  };
  return <MarketSearch onSearch={remember} />;
}
