import { useRef, useState } from 'react';
import { View } from 'react-native';

import { seasonPassApi } from '#/api/seasonPassApi';
import { Card } from '#/components/Card';
import { LineChoice } from '#/components/fields/LineChoice';
import { RecipientField } from '#/components/fields/RecipientField';
import { EmptyState } from '#/components/lists/EmptyState';
import { NoLine } from '#/components/lists/NoLine';
import { Text } from '#/components/Text';
import { colors } from '#/components/theme';
import { findLine } from '#/hooks/findLine';
import { useRouter } from '#/hooks/navigation';
import { usePayment } from '#/hooks/payments/usePayment';
import { paidWith, withPin } from '#/hooks/payments/ways';
import { useAppSelector } from '#/hooks/useAppStore';
import { useScroller } from '#/hooks/useScroller';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { areLinesKnown } from '#/store/selectors';
import { Refusal } from '#/utils/answers';
import { ask } from '#/utils/dialog';
import { isYes, sameNumber } from '#/utils/values';
import { isMobileNumber } from '../purchases';
import { hasPass, QuotaCard } from '../QuotaCard';
import { type SegmentProps, SegmentScreen } from '../SegmentScreen';
import { useDraft } from '../useDraft';
import { usePlanGate } from '../usePlanGate';
import { type Amounts, fit, shareLimits, nothing, shareOrder } from './amounts';
import { AmountsCard } from './AmountsCard';

/** Shares a part of a line's season pass with another number. */
export function ShareQuota({ header, handed, lines }: SegmentProps) {
  const translate = useText();
  const router = useRouter();
  const isKnown = useAppSelector(areLinesKnown);
  const home = useAppSelector((state) => state.root.unlimitedData);
  const closed = home?.plan === 'K150_FC';
  const turnAway = usePlanGate('ConfirmUnlimited', closed);

  const [number, setNumber] = useState(handed.msisdn ?? '');
  const [tried, setTried] = useState(false);
  const { scroller, leadTo } = useScroller();
  const recipientAt = useRef(0);

  const cards = lines.filter(hasPass);
  const { line, entry, ...draft } = useDraft<{ amounts: Amounts }>({ lines, cards });
  const { amounts: chosen = nothing } = entry;
  const { pay, paying } = usePayment({ clear: () => draft.enter({ amounts: nothing }) });

  const wrong = !isMobileNumber(number) || sameNumber(number, line?.msisdn);

  const [share, sharing] = useTask(async (amounts: Amounts) => {
    if (!line) return;
    if (closed || isYes(home?.UnlimitedData) || isYes(home?.UnlimitedSMS)) return turnAway();
    const { data, voice, sms } = amounts;
    if (!data && !voice && !sms) throw new Refusal(translate('EmptySharing'));
    const parts = [
      ...(data ? [`${data} GB`] : []),
      ...(voice ? [`${voice} ${translate('mins')}`] : []),
      ...(sms ? [`${sms} ${translate('SMS')}`] : []),
    ];
    const sure = await ask({
      title: translate('ConfirmSharing'),
      text: [`${translate('ConfirmSharing2')}\n`, `${line.msisdn} → ${number}`, ...parts].join(
        '\n',
      ),
      buttons: ['Confirm', 'Cancel'],
    });
    if (sure !== 0) return;
    const by = withPin({
      subject: `${parts.join(', ')} → ${number}`,
      order: shareOrder(line, number, amounts),
      async send(order) {
        const answer = await seasonPassApi.seasonPassTransferWithoutPin(order);
        return { message_extra: answer.transferSp, ...answer };
      },
      ...paidWith(8007, 'Transfer failure'),
    });
    await pay({
      by,
      check: () => findLine(number),
      lines: [line.msisdn, number],
      quotas: true,
      success: 'Transfer successfully!',
      button: 'Back',
    });
  });

  if (!line) {
    return (
      <SegmentScreen header={header} busy={false}>
        {isKnown ? (
          <EmptyState
            icon="share"
            title={translate('NoLineNumbersForSharing')}
            text={translate('ShareFromPass')}
          />
        ) : (
          <NoLine />
        )}
      </SegmentScreen>
    );
  }

  const limits = shareLimits(line);
  // The pass may have less left than when the user set the amounts.
  const amounts: Amounts = {
    data: fit(chosen.data, limits.data),
    sms: fit(chosen.sms, limits.sms),
    voice: fit(chosen.voice, limits.voice),
  };

  return (
    <SegmentScreen
      header={header}
      busy={sharing || paying}
      scroller={scroller}
      action={{
        tx: 'Share',
        disabled: !number,
        onPress: () => {
          setTried(wrong);
          if (wrong) leadTo(recipientAt.current);
          else void share(amounts);
        },
      }}
      aside={{
        tx: 'ShareHistory',
        onPress: () =>
          router.open('TransferHistory', { msisdn: line.msisdn, screenType: 'transfer' }),
      }}
    >
      <LineChoice
        lines={cards}
        value={line}
        onChange={draft.show}
        renderCard={(each) => <QuotaCard line={each} />}
      />
      <Text tx="TermsConditions" preset="small" center />
      <View onLayout={({ nativeEvent }) => (recipientAt.current = nativeEvent.layout.y)}>
        <Card>
          <RecipientField
            tx="ShareRecipientNumber"
            value={number}
            onChange={(next) => {
              setNumber(next);
              // From now on, the form stays with the line that gives.
              draft.enter({});
            }}
            error={tried && wrong ? translate('InvalidMobileNumber') : undefined}
          />
          <Text preset="small">* {translate('OnlValidNumber')}</Text>
        </Card>
      </View>
      {line.SubscriberInfo?.plan === 'K89DB' ? (
        <Text tx="ConfirmUnlimited" color={colors.inkSoft} center />
      ) : (
        <AmountsCard
          amounts={amounts}
          limits={limits}
          onChange={(next) => draft.enter({ amounts: next })}
        />
      )}
    </SegmentScreen>
  );
}
