import { type ReactNode, useState } from 'react';

import type { SubscriberLine } from '#/api/dashboardApi';
import { Card } from '#/components/Card';
import { AmountField } from '#/components/fields/AmountField';
import { LineChoice } from '#/components/fields/LineChoice';
import { MethodSelect } from '#/components/fields/MethodSelect';
import { RecipientField } from '#/components/fields/RecipientField';
import { SideSwitch } from '#/components/fields/SideSwitch';
import { usePayment } from '#/hooks/payments/usePayment';
import { useAppSelector } from '#/hooks/useAppStore';
import { useContent } from '#/hooks/useContent';
import { useScroller } from '#/hooks/useScroller';
import { useText } from '#/hooks/useText';
import type { TextKey } from '#/i18n/types';
import { areLinesKnown } from '#/store/selectors';
import { type Method, methodsFor } from '#/utils/paymentMethods';
import { invites, readCampaign } from './campaign';
import { CampaignDialog } from './CampaignDialog';
import {
  type PurchaseChoice,
  leastAmount,
  problems,
  type PurchaseName,
  purchases,
  saleOf,
} from './purchases';
import { SegmentScreen, type SegmentProps, type FootButton } from './SegmentScreen';
import { useDraft } from './useDraft';
import { usePayee } from './usePayee';

interface Props extends SegmentProps {
  purchase: PurchaseName;
  tx: TextKey;
  /** Those of `lines` that can be paid for. */
  cards: SubscriberLine[];
  renderCard: (line: SubscriberLine) => ReactNode;
  /** Returns the amount to start with. Undefined while it is unknown. */
  suggest?: (line: SubscriberLine) => number | undefined;
  /** Drawn when `cards` is empty. Without it, the user can then only pay for other numbers. */
  noCards?: ReactNode;
  /** Drawn below the form while the user pays for an own line. */
  below?: (line: SubscriberLine) => ReactNode;
  /** A second button. `card` is undefined while the user pays for another number. */
  aside?: (card?: SubscriberLine) => FootButton | undefined;
}

/** Pays for one of the user's lines or for another number. The user sets the amount and the method. */
export function PurchaseForm(props: Props) {
  const { purchase, tx, header, handed, lines, cards, renderCard, suggest, noCards, below } = props;
  const { aside } = props;
  const translate = useText();
  const { scroller, leadTo } = useScroller();
  const isKnown = useAppSelector(areLinesKnown);
  const hasLine = lines.some(({ userType }) => userType === purchases[purchase].userType);
  const startsForMe = noCards ? hasLine || !isKnown : undefined;
  const draft = useDraft<{ amount: number; method: Method }>({ lines, cards, handed, startsForMe });
  const { forMe, line, number, payer, entry } = draft;
  const card = forMe ? line : undefined;
  const isShown = !forMe || !!card || !noCards;

  const [tried, setTried] = useState(false);
  const campaign = useContent(readCampaign);
  /** The payment that waits while the campaign's dialog is open. */
  const [invited, setInvited] = useState<() => void>();

  const checkPayee = usePayee();
  const { pay, paying } = usePayment({
    // The form of an own line begins anew with what the line still owes. What another number owed was handed over
    // with that number and is paid now, so it must not be suggested again.
    clear: (isPaid) =>
      draft.enter({ method: undefined, ...(isPaid && { amount: forMe ? undefined : 0 }) }),
  });

  const offers = methodsFor({ payer });
  const method = offers.find(({ value }) => value === entry.method)?.value;
  // The bill of a favourite number was passed along with the number. It is not the bill of another one.
  const handedDue = number === handed.msisdn ? handed.favouriteAmount : undefined;
  const due = forMe ? card && suggest?.(card) : handedDue;
  const amount = entry.amount ?? due ?? 0;

  const choice: PurchaseChoice = {
    purchase,
    msisdn: draft.recipient,
    amount,
    method,
    payer,
    due,
  };
  const wrong = tried ? problems(choice, translate) : {};

  const submit = () => {
    const mistakes = problems(choice, translate);
    const isWrong = Object.keys(mistakes).length > 0;
    setTried(isWrong);
    if (isWrong) return leadTo(mistakes.msisdn ? 0 : undefined);
    const name = card?.SubscriberInfo?.name || payer?.name || '';
    const check = () => checkPayee(choice);
    const begin = () => void pay({ ...saleOf(choice, name, translate), check });
    if (campaign && invites(campaign, purchases[purchase].action, amount)) setInvited(() => begin);
    else begin();
  };

  const goOn = () => {
    setInvited(undefined);
    invited?.();
  };

  const change = (next: boolean) => {
    draft.turn(next, entry.amount ? { amount: entry.amount } : undefined);
    setTried(false);
  };

  const form = (
    <Card>
      <AmountField
        tx="EnterAmount"
        value={amount}
        onChange={(next) => draft.enter({ amount: next })}
        error={wrong.amount}
        hint={`${translate('MinimumAmount')} RM${leastAmount(method)}`}
      />
      <MethodSelect
        // Another line closes the list of methods. The user must see for whom they choose.
        key={card?.msisdn}
        value={method}
        onChange={(next) => draft.enter({ method: next })}
        offers={offers}
        error={wrong.method}
      />
    </Card>
  );

  return (
    <SegmentScreen
      header={header}
      busy={paying}
      scroller={scroller}
      action={isShown ? { tx, onPress: submit, disabled: forMe && !card } : undefined}
      aside={aside?.(card)}
    >
      <SideSwitch forMe={forMe} onChange={change} hasOwn={!!line || !!noCards} cardHeight={122} />
      {!forMe && (
        <Card>
          <RecipientField value={number} onChange={draft.type} error={wrong.msisdn} />
        </Card>
      )}
      {card && (
        <LineChoice lines={cards} value={card} onChange={draft.show} renderCard={renderCard} />
      )}
      {isShown ? form : noCards}
      {card && below?.(card)}
      {campaign && invited && (
        <CampaignDialog campaign={campaign} onNext={goOn} onClose={() => setInvited(undefined)} />
      )}
    </SegmentScreen>
  );
}
