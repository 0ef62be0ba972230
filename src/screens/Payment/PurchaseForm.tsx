import { type ReactNode, useRef, useState } from 'react';
import type { ScrollView } from 'react-native';

import type { SubscriberLine } from '#/api/dashboardApi';
import { Button, IconButton } from '#/components/Button';
import { Card } from '#/components/Card';
import { Carousel } from '#/components/lists/Carousel';
import { AmountField, PhoneField } from '#/components/fields/fields';
import { Screen } from '#/components/frames/Screen';
import { SegmentSwitch } from '#/components/fields/SegmentSwitch';
import { useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/store';
import { useContent } from '#/hooks/useContent';
import { type Payment, usePayment } from '#/hooks/usePayment';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import type { TextKey } from '#/i18n/types';
import { refreshLines } from '#/store/lines';
import { sameNumber } from '#/utils/values';
import { invites, readCampaign } from './campaign';
import { CampaignDialog } from './CampaignDialog';
import { MethodSelect } from './MethodSelect';
import {
  type Choice,
  leastAmount,
  type Method,
  paymentFor,
  payingLine,
  problems,
  type PurchaseName,
  purchases,
} from './purchases';

/** What another screen asks the tab for; it is used once. */
export interface Handed {
  msisdn?: string;
  favouriteAmount?: number;
}

export interface SegmentProps {
  header: ReactNode;
  handed: Handed;
  /** The profiles of the person's lines. */
  lines: SubscriberLine[];
}

interface Props extends SegmentProps {
  purchase: PurchaseName;
  tx: TextKey;
  /** The lines among them that can be paid for. */
  cards: SubscriberLine[];
  renderCard: (line: SubscriberLine) => ReactNode;
  /** The amount that a card suggests. */
  suggest?: (line: SubscriberLine) => number;
  /** What stands in place of the cards of someone who has none; without it only others can be paid for. */
  noCards?: ReactNode;
  /** Follows the form of a card. */
  below?: (line: SubscriberLine) => ReactNode;
}

/** Pays for one of the person's own lines or for any other number: whose, how much, and from where. */
export function PurchaseForm(props: Props) {
  const { purchase, tx, header, handed, lines, cards, renderCard, suggest, noCards, below } = props;
  const translate = useText();
  const router = useRouter();
  const scroller = useRef<ScrollView>(null);
  const selected = useAppSelector((state) => state.root.selectedMsisdn);

  const [side, setSide] = useState<'me' | 'other' | undefined>(handed.msisdn ? 'other' : undefined);
  const [number, setNumber] = useState(handed.msisdn ?? '');
  /** The card that the person has swiped to, by its number: the list may change meanwhile. */
  const [picked, setPicked] = useState<SubscriberLine['msisdn']>();
  const [typed, setTyped] = useState(handed.msisdn ? (handed.favouriteAmount ?? 0) : undefined);
  const [method, setMethod] = useState<Method>();
  const [tried, setTried] = useState(false);
  const campaign = useContent(readCampaign);
  /** The payment that waits for the answer to the campaign. */
  const [invited, setInvited] = useState<Payment>();

  const found = cards.findIndex(({ msisdn }) => sameNumber(msisdn, picked ?? selected));
  const at = Math.max(0, found);
  const card = cards[at];
  const ownsOne = lines.some(({ userType }) => userType === purchases[purchase].userType);
  const forMe = (side ?? (ownsOne ? 'me' : 'other')) === 'me';
  const payer = payingLine(lines, selected);
  const amount = typed ?? (card && suggest ? suggest(card) : 0);

  const choice: Choice = {
    purchase,
    msisdn: forMe ? String(card?.msisdn) : number,
    amount,
    method,
    payer,
  };
  const wrong = tried ? problems(choice, translate) : {};

  const { pay, paying } = usePayment(() => {
    setTyped(forMe ? undefined : 0);
    setMethod(undefined);
  });

  const [refresh, refreshing] = useTask(() => refreshLines());

  const submit = () => {
    const mistakes = problems(choice, translate);
    const isWrong = Object.keys(mistakes).length > 0;
    setTried(isWrong);
    if (isWrong) {
      // On a small phone the field may lie under the fold; its message is drawn first.
      const show = () =>
        mistakes.msisdn ? scroller.current?.scrollTo({ y: 0 }) : scroller.current?.scrollToEnd();
      return void requestAnimationFrame(show);
    }
    const name = (forMe && card?.SubscriberInfo?.name) || payer?.name || '';
    const payment = paymentFor(choice, name, translate);
    if (campaign && invites(campaign, purchases[purchase].action, amount)) setInvited(payment);
    else void pay(payment);
  };

  const goOn = () => {
    setInvited(undefined);
    if (invited) void pay(invited);
  };

  const change = (next: 'me' | 'other') => {
    setSide(next);
    setTyped(amount);
    setMethod(undefined);
    setTried(false);
  };

  const show = (next: number) => {
    setPicked(cards[next]?.msisdn);
    setTyped(undefined);
    if (purchase === 'topUp') setMethod(undefined);
  };

  const pickNumber = async () => {
    const chosen = await router.openForResult<string>('SelectList');
    if (chosen) setNumber(chosen);
  };

  const form = (
    <Card>
      <AmountField
        tx="EnterAmount"
        value={amount}
        onChange={setTyped}
        error={wrong.amount}
        hint={`${translate('MinimumAmount')} RM${leastAmount(method)}`}
      />
      <MethodSelect value={method} onChange={setMethod} payer={payer} error={wrong.method} />
    </Card>
  );

  return (
    <Screen
      header={header}
      busy={paying}
      scroller={scroller}
      refreshing={refreshing}
      onRefresh={refresh}
      footer={
        (!forMe || card) && <Button preset="accent" tx={tx} icon="arrowRight" onPress={submit} />
      }
    >
      <SegmentSwitch
        label={translate('Recipient')}
        options={[
          { value: 'me', label: translate('Me') },
          { value: 'other', label: translate('Other') },
        ]}
        value={forMe ? 'me' : 'other'}
        onChange={change}
        disabled={!card && !noCards}
      />
      {!forMe && (
        <Card>
          <PhoneField
            tx="RecipientNumber"
            value={number}
            onChangeText={(digits) => {
              setSide('other'); // and there it stays when the person's lines come in late
              setNumber(digits);
            }}
            error={wrong.msisdn}
            right={
              <IconButton icon="contacts" label={translate('SelectMsisdn')} onPress={pickNumber} />
            }
          />
        </Card>
      )}
      {forMe && card && (
        <Carousel
          label={translate('LineAccount')}
          items={cards}
          itemKey={({ msisdn }) => msisdn}
          renderItem={renderCard}
          index={at}
          onSnap={show}
        />
      )}
      {forMe && !card ? noCards : form}
      {forMe && card && below?.(card)}
      {campaign && invited && (
        <CampaignDialog campaign={campaign} onNext={goOn} onClose={() => setInvited(undefined)} />
      )}
    </Screen>
  );
}
