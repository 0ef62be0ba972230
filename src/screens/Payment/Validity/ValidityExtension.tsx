import { View } from 'react-native';

import type { SubscriberLine } from '#/api/dashboardApi';
import { seasonPassApi } from '#/api/seasonPassApi';
import { Card } from '#/components/Card';
import { ChoiceGrid } from '#/components/fields/ChoiceGrid';
import { LineChoice } from '#/components/fields/LineChoice';
import { Select } from '#/components/fields/Select';
import { SideSwitch } from '#/components/fields/SideSwitch';
import { Text } from '#/components/Text';
import { findLine } from '#/hooks/findLine';
import { usePayment } from '#/hooks/payments/usePayment';
import { directly, paidWith } from '#/hooks/payments/ways';
import { useFavourites } from '#/hooks/useFavourites';
import { listFailure } from '#/hooks/usePagedList';
import { useText } from '#/hooks/useText';
import { sessionToken } from '#/store/store';
import { Warning } from '#/utils/answers';
import { dateParser } from '#/utils/dates';
import { ask } from '#/utils/dialog';
import { lineView } from '#/utils/lineView';
import { Figure, LineCard } from '../LineCard';
import { type SegmentProps, SegmentScreen } from '../SegmentScreen';
import { useDraft } from '../useDraft';

const extensions = [
  { value: 6, label: '6 Months - RM18', name: 'Extend 6 Months validity', price: 'RM 18.00' },
  { value: 12, label: '12 Months - RM25', name: 'Extend 12 Months validity', price: 'RM 25.00' },
] as const;

/** Extends the validity of a prepaid line by some months: an own line or a favourite number. */
export function ValidityExtension({ header, lines }: SegmentProps) {
  const translate = useText();
  const favourites = useFavourites();

  const cards = lines.filter(({ userType }) => userType === 'PREPAID');
  const draft = useDraft<{ months: 6 | 12 }>({ lines, cards });
  const card = draft.forMe ? draft.line : undefined;
  const msisdn = draft.recipient;
  const { months } = draft.entry;
  const extension = extensions.find(({ value }) => value === months);

  const { pay, paying } = usePayment({
    // The months are chosen again, so that the next tap can't order them once more.
    clear(isPaid) {
      draft.enter({ months: undefined });
      if (isPaid && !card) draft.type('');
    },
    onFailure: 'retry',
  });
  const extend = (number: string, month: 6 | 12) => {
    const send = () =>
      seasonPassApi.purchaseValidity({ month, msisdn: number, access_token: sessionToken() });
    return pay({
      by: directly(send, paidWith(8201)),
      async check() {
        if (card) return;
        const unknown = translate('FailedToRetrieveSubscriberProfileNoMsisdn');
        const { addInfo, userType } = await findLine(number, unknown);
        if ((addInfo?.plan ?? userType) === 'POSTPAID') {
          throw new Warning(translate('NotPrepaidNumber'));
        }
      },
      lines: [number],
      success: translate('SuccessPurchaseValidity', { month, msisdn: number }),
      button: 'Continue',
    });
  };

  const submit = async () => {
    if (!extension || !msisdn) return;
    const sure = await ask({
      title: translate('ConfirmPurchase'),
      extra: (
        <View>
          <Text preset="figure" center>
            {extension.price}
          </Text>
          <Text center>{`${extension.name} for ${msisdn}`}</Text>
        </View>
      ),
      buttons: [translate('Confirm'), translate('Cancel')],
    });
    if (sure === 0) void extend(msisdn, extension.value);
  };

  return (
    <SegmentScreen
      header={header}
      busy={paying}
      action={{ tx: 'Purchase', onPress: submit, disabled: !extension || !msisdn }}
    >
      <SideSwitch
        forMe={draft.forMe}
        hasOwn={!!draft.line}
        cardHeight={90}
        onChange={(next) => {
          draft.type('');
          draft.turn(next);
        }}
      />
      {card && (
        <LineChoice
          lines={cards}
          value={card}
          onChange={draft.show}
          renderCard={(line) => <ValidityCard line={line} />}
        />
      )}
      {!draft.forMe && (
        <Card>
          <Select
            tx="FavouriteNumber"
            placeholder={translate('SelectYourNumber')}
            choices={favourites.rows.map(({ NickName, SubLineMSISDN }) => ({
              value: SubLineMSISDN,
              label: NickName ? `${NickName} - ${SubLineMSISDN}` : SubLineMSISDN,
            }))}
            value={msisdn || undefined}
            onChange={draft.type}
            disabled={!favourites.rows.length}
            error={listFailure(favourites)}
          />
          {favourites.ended && !favourites.rows.length && (
            <Text tx="NoFavouriteNumber" preset="small" />
          )}
        </Card>
      )}
      <Card>
        <Text tx="SelectPackage" preset="label" />
        <ChoiceGrid
          label={translate('SelectPackage')}
          columns={2}
          options={extensions}
          value={months}
          onChange={(next) => draft.enter({ months: next })}
        />
      </Card>
    </SegmentScreen>
  );
}

function ValidityCard({ line }: { line: SubscriberLine }) {
  const { plan, number } = lineView(line);
  const ends = line.SubscriberInfo?.prepaidExpired;
  return (
    <LineCard plan={plan} msisdn={number}>
      <Figure tx="ValidityEndsAt" compact>
        {ends ? dateParser(ends) : '–'}
      </Figure>
    </LineCard>
  );
}
