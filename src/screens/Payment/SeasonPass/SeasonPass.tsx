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
import { type Method, methodsFor } from '#/utils/paymentMethods';
import { rm } from '#/utils/values';
import { isMobileNumber, walletProblem } from '../purchases';
import { hasPass, QuotaCard } from '../QuotaCard';
import { type SegmentProps, SegmentScreen } from '../SegmentScreen';
import { useDraft } from '../useDraft';
import type { SeasonPassPackage } from './packages';
import { usePassPurchase } from './usePassPurchase';

/** Buys a package of data, minutes and messages for one of the user's lines or for another number. */
export function SeasonPass({ header, handed, lines }: SegmentProps) {
  const translate = useText();
  const router = useRouter();
  const isKnown = useAppSelector(areLinesKnown);
  const { scroller, leadTo } = useScroller();

  const [tried, setTried] = useState(false);

  const cards = lines.filter(hasPass);
  const draft = useDraft<{ pass: SeasonPassPackage; method: Method }>({ lines, cards, handed });
  const { line: shown, number, recipient, payer } = draft;
  const { pass } = draft.entry;
  const card = draft.forMe ? shown : undefined;

  // Only the line that gets the package can pay with its airtime. A family line has no airtime.
  const airtime = card && !card.isFamily ? recipient : undefined;
  const offers = methodsFor({ payer, airtime, payusing: pass?.payusing });
  const method = offers.find(({ value }) => value === draft.entry.method)?.value;

  const { buy, buying } = usePassPurchase((isPaid) => {
    draft.enter({ method: undefined, ...(isPaid && { pass: undefined }) });
    if (isPaid) setTried(false);
  });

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
    if (picked) draft.enter({ pass: picked.seasonPass });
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
        forMe={draft.forMe}
        hasOwn={!!shown}
        cardHeight={169}
        onChange={(next) => {
          draft.type('');
          draft.turn(next);
          setTried(false);
        }}
      />
      {!shown && isKnown && <Text tx="NoLineNumbersForSeasonPass" preset="small" center />}
      {card && (
        <LineChoice
          lines={cards}
          value={card}
          onChange={draft.show}
          renderCard={(line) => <QuotaCard line={line} />}
        />
      )}
      {!draft.forMe && (
        <Card>
          <RecipientField
            value={number}
            onChange={(digits) => {
              draft.type(digits);
              // The package was offered for the plan of the number before.
              if (digits !== number) draft.enter({ pass: undefined });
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
          // Another line closes the list of methods. The user must see for whom they choose.
          key={card?.msisdn}
          value={method}
          onChange={(next) => draft.enter({ method: next })}
          offers={offers}
          error={
            offers.length ? (tried ? wrongMethod : undefined) : translate('NoMethodForPackage')
          }
        />
      </Card>
    </SegmentScreen>
  );
}
