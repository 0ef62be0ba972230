import { useState } from 'react';

import type { SubscriberLine } from '#/api/dashboardApi';
import { Card } from '#/components/Card';
import { LineChoice, useChosenLine } from '#/components/fields/LineChoice';
import { MethodSelect } from '#/components/fields/MethodSelect';
import { OfferField } from '#/components/fields/OfferField';
import { RecipientField } from '#/components/fields/RecipientField';
import { SideSwitch } from '#/components/fields/SideSwitch';
import { Text } from '#/components/Text';
import { ask } from '#/hooks/dialog';
import { findLine } from '#/hooks/findLine';
import { useRouter } from '#/hooks/navigation';
import { useAppDispatch, useAppSelector } from '#/hooks/store';
import { usePayment } from '#/hooks/usePayment';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { root } from '#/store/actions';
import { currentUser } from '#/store/selectors';
import { type Method, methodsFor, payingLine } from '#/utils/paymentMethods';
import { isYes, rm } from '#/utils/values';
import { isMobileNumber, walletProblem } from '../purchases';
import { hasPass, QuotaCard } from '../QuotaCard';
import { type SegmentProps, SegmentScreen } from '../SegmentScreen';
import { usePlanGate } from '../usePlanGate';
import type { SeasonPassPackage } from './packages';
import { passPayment } from './passPayment';

/** Buys a package of data, minutes and messages for one of the person's lines or for any other number. */
export function SeasonPass({ header, handed, lines }: SegmentProps) {
  const translate = useText();
  const router = useRouter();
  const dispatch = useAppDispatch();
  const user = useAppSelector(currentUser);
  const token = useAppSelector((state) => state.auth.token?.accessToken);
  const selected = useAppSelector((state) => state.root.selectedMsisdn);
  const donating = useAppSelector((state) => state.root.buyDataDonate);
  const isUnlimited = useAppSelector((state) => isYes(state.root.unlimitedData?.UnlimitedData));
  const turnAway = usePlanGate('ConfirmUnlimitedSeasonPass', isUnlimited);

  const [side, setSide] = useState<'me' | 'other' | undefined>(handed.msisdn ? 'other' : undefined);
  const [number, setNumber] = useState(handed.msisdn ?? '');
  const [picked, setPicked] = useState<SubscriberLine['msisdn']>();
  const [pass, setPass] = useState<SeasonPassPackage>();
  const [method, setMethod] = useState<Method>();
  const [tried, setTried] = useState(false);

  const cards = lines.filter(hasPass);
  const card = useChosenLine(cards, picked);
  const forMe = !!card && side !== 'other';
  const recipient = forMe ? String(card.msisdn) : number;

  const payer = payingLine(lines, selected);
  // Airtime is that of the line which gets the package; a family line has none of its own.
  const airtime = forMe && !isYes(card.isFamily) ? recipient : undefined;
  const offers = methodsFor({ payer, airtime, payusing: pass?.payusing });
  const paysBy = offers.find(({ value }) => value === method)?.value;

  const wrongNumber = isMobileNumber(recipient) ? undefined : translate('InvalidMobileNumber');
  const wrongMethod =
    paysBy === undefined
      ? translate('SelectPayment')
      : walletProblem(Number(pass?.amount), paysBy, payer);

  const begin = () => {
    setPass(undefined);
    setMethod(undefined);
    setTried(false);
  };

  const { pay, paying } = usePayment(() => {
    begin();
    if (!donating) return;
    dispatch(root.updateBuyDataDonate(false));
    router.open('Home');
  });

  const [buy, buying] = useTask(async () => {
    if (!pass || paysBy === undefined) return;
    const sure = await ask({
      title: translate('ConfirmPurchase'),
      text: translate('SeasonPassNote2', { msisdn: recipient }),
      buttons: [translate('Confirm'), translate('Cancel')],
    });
    if (sure !== 0) return;
    const line = forMe ? card : await findLine(recipient, translate('InvalidMobileNumber'));
    if (line.SubscriberInfo?.plan === 'K150_FC') return turnAway();
    const name = (forMe && card.SubscriberInfo?.name) || payer?.name || '';
    await pay(passPayment({ pass, line, method: paysBy, payer, name, user, token }));
  });

  const submit = () => {
    const isWrong = !!(wrongNumber || wrongMethod);
    setTried(isWrong);
    if (!isWrong) void buy();
  };

  const choose = async () => {
    const choice = await router.openForResult<{ seasonPass: SeasonPassPackage }>(
      'SelectPackageScreen',
      { msisdn: recipient },
    );
    if (choice) setPass(choice.seasonPass);
  };

  return (
    <SegmentScreen
      header={header}
      busy={buying || paying}
      action={{ tx: 'Purchase', onPress: submit, disabled: !pass || !recipient }}
      aside={
        forMe
          ? {
              tx: 'ViewHistory',
              onPress: () =>
                router.open('SeasonPassHistory', { msisdn: recipient, screenType: 'seasonPass' }),
            }
          : undefined
      }
    >
      <SideSwitch
        forMe={forMe}
        disabled={!card}
        onChange={(next) => {
          setSide(next ? 'me' : 'other');
          setNumber('');
          begin();
        }}
      />
      {!card && lines.length > 0 && <Text tx="NoLineNumbersForSeasonPass" preset="small" center />}
      {forMe ? (
        <LineChoice
          lines={cards}
          value={card}
          onChange={({ msisdn }) => {
            setPicked(msisdn);
            begin();
          }}
          renderCard={(line) => <QuotaCard line={line} />}
        />
      ) : (
        <Card>
          <RecipientField
            value={number}
            onChange={(digits) => {
              setSide('other'); // and there it stays when the person's lines come in late
              setNumber(digits);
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
          value={paysBy}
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
