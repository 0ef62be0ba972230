/*
 * Turns the favourites that the caller passes in into rows, and opens the account of the one that
 * is tapped. The number and its nickname travel as route parameters. Without a nickname, the
 * number moves up into the title and the subtitle stays empty. The position in the row key keeps
 * two entries with the same number apart.
 */
import { EmptyState } from '#/components/lists/EmptyState';
import { PagedList } from '#/components/lists/PagedList';
import { useRouter } from '#/hooks/navigation';
import type { useFavourites } from '#/hooks/useFavourites';
import { useText } from '#/hooks/useText';
import { EmptyListIllustration } from '#/images/Illustrations';
import { NumberRow } from './NumberRow';

/** The user's favourite numbers, each with its nickname. */
export function Favourites({ list }: { list: ReturnType<typeof useFavourites> }) {
  const translate = useText();
  const router = useRouter();
  return (
    <PagedList
      padded
      list={list}
      rowKey={({ SubLineMSISDN }, at) => `${SubLineMSISDN} ${at}`}
      renderRow={({ SubLineMSISDN: msisdn, NickName: nickname }) => (
        <NumberRow
          icon="star"
          title={nickname || msisdn}
          subtitle={nickname && msisdn}
          onPress={() => router.open('favouriteAccount', { msisdn, nickname })}
        />
      )}
      empty={
        <EmptyState
          picture={EmptyListIllustration}
          title={translate('Youdonthaveoneyet')}
          text={translate('favoriteMessage')}
        />
      }
    />
  );
}
