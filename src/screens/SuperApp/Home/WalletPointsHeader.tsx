import { useAppSelector } from '#/hooks/useAppStore';
import { rm } from '#/utils/values';
import { tileTarget } from './tileTarget';
import { useOpenTarget, useVisitor } from './useVisitor';
import { WalletPointsCard } from './WalletPointsCard';

/** Shown for the points of a user whose line hasn't been read yet. */
const unknown = '–';

interface Props {
  /** The member's points. Undefined until they are known. */
  points?: number;
  /** The service has told what the account's number has. Until then, nothing is known. */
  isRead: boolean;
}

/** The e-wallet and the points of the user's main line. */
export function WalletPointsHeader({ points, isRead }: Props) {
  const visitor = useVisitor();
  const openTarget = useOpenTarget();
  // Also the line of a user whose account doesn't know it yet.
  const line = useAppSelector((state) => state.root.mainAccount);
  const { wallet, bonusPoint = 0 } = line?.SubscriberInfo ?? {};
  const nothingYet = visitor.signedIn && !isRead && !line;

  return (
    <WalletPointsCard
      wallet={
        nothingYet || (line && wallet == null)
          ? rm(undefined)
          : rm(Math.max(Number(wallet ?? 0), 0))
      }
      points={String(points ?? (nothingYet ? unknown : bonusPoint))}
      onWallet={() => openTarget((who) => tileTarget('TopUpWallet', who))}
      onPoints={() => openTarget((who) => tileTarget('ZunoHome', who))}
    />
  );
}
