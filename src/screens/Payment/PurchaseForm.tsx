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
import { type Method, methodsFor, payingLine } from '#/utils/paymentMethods';
import { sameNumber } from '#/utils/values';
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
import { SegmentScreen, type SegmentProps, type Way } from './SegmentScreen';
import { usePayee } from './usePayee';
import { useRecipient } from './useRecipient';

interface Props extends SegmentProps {
  purchase: PurchaseName;
  tx: TextKey;
  /** Those of `lines` that can be paid for. */
  cards: SubscriberLine[];
  renderCard: (line: SubscriberLine) => ReactNode;
  /** Returns the amount to start with. Undefined while it is unknown. */
  suggest?: (line: SubscriberLine) => number | undefined;
  /** Drawn for the selected line when it isn't among `cards`. */
  renderOther?: (line: SubscriberLine) => ReactNode;
  /** Drawn when `cards` is empty. Without it, the user can then only pay for other numbers. */
  noCards?: ReactNode;
  /** Drawn below the form while the user pays for an own line. */
  below?: (line: SubscriberLine) => ReactNode;
  /** A second button. `card` is undefined while the user pays for another number. */
  aside?: (card?: SubscriberLine) => Way | undefined;
}

/** Pays for one of the user's lines or for another number. The user sets the amount and the method. */
export function PurchaseForm(props: Props) {
  const { purchase, tx, header, handed, lines, cards, renderCard, suggest, noCards, below } = props;
  const { renderOther, aside } = props;
  const translate = useText();
  const { scroller, leadTo } = useScroller();
  const selected = useAppSelector((state) => state.root.selectedMsisdn);

  const [typed, setTyped] = useState<number>();
  const [chosen, setMethod] = useState<Method>();
  const [tried, setTried] = useState(false);
  const campaign = useContent(readCampaign);
  /** The payment that waits while the campaign's dialog is open. */
  const [invited, setInvited] = useState<() => void>();

  // The selected line shows although it can't be paid for. Otherwise the user could take another line's
  // bill for the bill of this line.
  const asked = renderOther && lines.find(({ msisdn }) => sameNumber(msisdn, selected));
  const other = asked && cards.length && !cards.includes(asked) ? asked : undefined;
  const choices = other ? [other, ...cards] : cards;
  const ownsOne = lines.some(({ userType }) => userType === purchases[purchase].userType);
  const recipient = useRecipient(handed, choices, ownsOne);
  const { forMe, line: shown, number } = recipient;
  const card = shown === other ? undefined : shown;

  const checkPayee = usePayee();
  const { pay, paying } = usePayment({
    clear(isPaid) {
      if (isPaid) setTyped(forMe ? undefined : 0);
      setMethod(undefined);
    },
  });

  const payer = payingLine(lines, selected);
  const offers = methodsFor({ payer });
  const method = offers.find(({ value }) => value === chosen)?.value;
  // The bill of a favourite number was passed along with the number. It is not the bill of another one.
  const handedDue = number === handed.msisdn ? handed.favouriteAmount : undefined;
  const due = forMe ? card && suggest?.(card) : handedDue;
  const amount = typed ?? due ?? 0;

  const choice: PurchaseChoice = {
    purchase,
    msisdn: forMe ? String(card?.msisdn) : number,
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
    const name = (forMe && card?.SubscriberInfo?.name) || payer?.name || '';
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
    recipient.setForMe(next);
    setMethod(undefined);
    setTried(false);
  };

  const show = (line: SubscriberLine) => {
    recipient.pick(line);
    setTyped(undefined);
    if (purchase === 'topUp') setMethod(undefined);
  };

  /** From the first entry on, the form stays with this recipient, whatever lines are loaded later. */
  const stay = () => recipient.setForMe(forMe);

  const form = (
    <Card>
      <AmountField
        tx="EnterAmount"
        value={amount}
        onChange={(next) => {
          setTyped(next);
          stay();
        }}
        error={wrong.amount}
        hint={`${translate('MinimumAmount')} RM${leastAmount(method)}`}
      />
      <MethodSelect
        value={method}
        onChange={(next) => {
          setMethod(next);
          stay();
        }}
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
      action={!forMe || card ? { tx, onPress: submit } : undefined}
      aside={aside?.(forMe ? card : undefined)}
    >
      <SideSwitch forMe={forMe} onChange={change} hasOwn={!!shown || !!noCards} />
      {!forMe && (
        <Card>
          <RecipientField value={number} onChange={recipient.type} error={wrong.msisdn} />
        </Card>
      )}
      {forMe && shown && (
        <LineChoice
          lines={choices}
          value={shown}
          onChange={show}
          renderCard={(line) => (line === other ? renderOther?.(line) : renderCard(line))}
        />
      )}
      {(card || !forMe) && form}
      {forMe && !shown && noCards}
      {forMe && card && below?.(card)}
      {campaign && invited && (
        <CampaignDialog campaign={campaign} onNext={goOn} onClose={() => setInvited(undefined)} />
      )}
    </SegmentScreen>
  );
}
