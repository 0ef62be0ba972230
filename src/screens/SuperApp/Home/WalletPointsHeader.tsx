import { useAppSelector } from '#/hooks/useAppStore';
import { mainLine } from '#/store/selectors';
import { rm } from '#/utils/values';
import { tileTarget } from './tileTarget';
import { useOpenTarget, useVisitor } from './useVisitor';
import { WalletPointsCard } from './WalletPointsCard';

/** Shown for the points of a user whose line hasn't been read yet. */
const unknown = '–';

interface Props {
  /** The member's points. Undefined until they are known. */
  points?: number;
}

/** The e-wallet and the points of the user's main line. */
export function WalletPointsHeader({ points }: Props) {
  const visitor = useVisitor();
  const openTarget = useOpenTarget();
  const line = useAppSelector(mainLine)?.data;
  const { wallet, bonusPoint = 0 } = line?.SubscriberInfo ?? {};
  const nothingYet = visitor.signedIn && visitor.isTarvoUser !== false && !line;

  return (
    <WalletPointsCard
      wallet={
        nothingYet || (line && wallet == null)
          ? rm(undefined)
          : rm(Math.max(Number(wallet) || 0, 0))
      }
      points={String(points ?? (nothingYet ? unknown : bonusPoint))}
      onWallet={() => openTarget((who) => tileTarget('TopUpWallet', who))}
      onPoints={() => openTarget((who) => tileTarget('ZunoHome', who))}
    />
  );
}
