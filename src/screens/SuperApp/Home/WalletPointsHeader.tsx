import { useAppSelector } from '#/hooks/useAppStore';
import { mainLine } from '#/store/selectors';
import { rm } from '#/utils/values';
import { tileTarget } from './tileTarget';
import { useOpenTarget, useVisitor } from './useVisitor';
import { WalletPointsCard } from './WalletPointsCard';

/** Stands in for a balance that the person has, but that has not been answered yet. */
const unknown = '–';

interface Props {
  /** The member's points; undefined as long as they are not known. */
  points?: number;
}

/** The money and the points of the person's main line. */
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
