import { useState } from 'react';

import { Card } from '#/components/Card';
import { LineChoice } from '#/components/fields/LineChoice';
import { MethodSelect } from '#/components/fields/MethodSelect';
import { OfferField } from '#/components/fields/OfferField';
import { RecipientField } from '#/components/fields/RecipientField';
import { SideSwitch } from '#/components/fields/SideSwitch';
import { Text } from '#/components/Text';
import { useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { useScroller } from '#/hooks/useScroller';
import { useText } from '#/hooks/useText';
import { areLinesKnown } from '#/store/selectors';
import { type Method, methodsFor, payingLine } from '#/utils/paymentMethods';
import { isYes, rm } from '#/utils/values';
import { isMobileNumber, walletProblem } from '../purchases';
import { hasPass, QuotaCard } from '../QuotaCard';
import { type SegmentProps, SegmentScreen } from '../SegmentScreen';
import { useRecipient } from '../useRecipient';
import type { SeasonPassPackage } from './packages';
import { usePassPurchase } from './usePassPurchase';

/** Buys a package of data, minutes and messages for one of the user's lines or for another number. */
export function SeasonPass({ header, handed, lines }: SegmentProps) {
  const translate = useText();
  const router = useRouter();
  const selected = useAppSelector((state) => state.root.selectedMsisdn);
  const isKnown = useAppSelector(areLinesKnown);
  const { scroller, leadTo } = useScroller();

  const [pass, setPass] = useState<SeasonPassPackage>();
  const [chosen, setMethod] = useState<Method>();
  const [tried, setTried] = useState(false);

  const cards = lines.filter(hasPass);
  const { forMe, line: shown, number, ...choice } = useRecipient(handed, cards);
  const card = forMe ? shown : undefined;
  const recipient = card ? String(card.msisdn) : number;

  const payer = payingLine(lines, selected);
  // Only the line that gets the package can pay with its airtime. A family line has no airtime.
  const airtime = card && !isYes(card.isFamily) ? recipient : undefined;
  const offers = methodsFor({ payer, airtime, payusing: pass?.payusing });
  const method = offers.find(({ value }) => value === chosen)?.value;

  const begin = () => {
    setPass(undefined);
    setMethod(undefined);
    setTried(false);
  };
  const { buy, buying } = usePassPurchase((isPaid) => (isPaid ? begin() : setMethod(undefined)));

  const wrongNumber = isMobileNumber(recipient) ? undefined : translate('InvalidMobileNumber');
  const wrongMethod =
    method === undefined
      ? translate('SelectPayment')
      : walletProblem(Number(pass?.amount), method, payer, translate);

  const submit = () => {
    setTried(!!wrongNumber || !!wrongMethod);
    if (wrongNumber) leadTo(0);
    else if (wrongMethod) leadTo();
    else if (pass && method !== undefined) void buy({ pass, recipient, card, method, payer });
  };

  const choose = async () => {
    const picked = await router.openForResult<{ seasonPass: SeasonPassPackage }>(
      'SelectPackageScreen',
      { msisdn: recipient },
    );
    if (picked) setPass(picked.seasonPass);
  };

  const history = () =>
    router.open('SeasonPassHistory', { msisdn: recipient, screenType: 'seasonPass' });

  return (
    <SegmentScreen
      header={header}
      busy={buying}
      scroller={scroller}
      action={{ tx: 'Purchase', onPress: submit, disabled: !pass || !recipient }}
      aside={card && { tx: 'ViewHistory', onPress: history }}
    >
      <SideSwitch
        forMe={!!card}
        hasOwn={!!shown}
        onChange={(next) => {
          choice.type('');
          choice.setForMe(next);
          begin();
        }}
      />
      {!shown && isKnown && <Text tx="NoLineNumbersForSeasonPass" preset="small" center />}
      {card ? (
        <LineChoice
          lines={cards}
          value={card}
          onChange={(line) => {
            choice.pick(line);
            begin();
          }}
          renderCard={(line) => <QuotaCard line={line} />}
        />
      ) : (
        <Card>
          <RecipientField
            value={number}
            onChange={(digits) => {
              choice.type(digits);
              // The package was offered for the plan of the number before.
              if (digits !== number) setPass(undefined);
            }}
            error={tried ? wrongNumber : undefined}
          />
        </Card>
      )}
      <Card>
        <OfferField
          tx="SelectPackage"
          placeholder={translate('PleaseSelect')}
          name={pass?.proddesc}
          price={pass && rm(pass.amount)}
          disabled={recipient.length < 11}
          onPress={choose}
        />
        <MethodSelect
          value={method}
          onChange={setMethod}
          offers={offers}
          error={
            offers.length ? (tried ? wrongMethod : undefined) : translate('NoMethodForPackage')
          }
        />
      </Card>
    </SegmentScreen>
  );
}
