/*
 * Shows one voucher over the current screen, with its dates, its terms and, when there is one, its
 * code. The window keeps no record of the redemption: `onRedeem` hands the voucher to the caller,
 * and the result comes back as `fresh`. That prop hides the button for redeeming and makes `Code`
 * show the new code, even while `voucher` still holds the older data. The terms load separately
 * and appear once they are there.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { rewardApi } from '#/api/rewardApi';
import type { RewardVoucher } from '#/api/rewardVoucher';
import { Button } from '#/components/Button';
import { Overlay } from '#/components/dialogs/Overlay';
import { Toast } from '#/components/dialogs/Toast';
import { Picture } from '#/components/pictures/Picture';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { colors, radius, space } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useContent } from '#/hooks/useContent';
import { useCopy } from '#/hooks/useCopy';
import { useText } from '#/hooks/useText';
import { isYes } from '#/utils/values';
import type { FreshCode } from './useRedemption';
import { VoucherCode } from './VoucherCode';

interface Props {
  voucher: RewardVoucher;
  fresh?: FreshCode;
  onRedeem: (voucher: RewardVoucher) => void;
  onClose: () => void;
}

/** A voucher with its terms. The user redeems it here, or shows its code at the counter. */
export function VoucherWindow({ voucher, fresh, onRedeem, onClose }: Props) {
  const { idmerchant, merchantname, merchantLogo, voucherValue, redeem, expired } = voucher;
  const translate = useText();
  const [copy, copied] = useCopy();
  // `[x].flat()` accepts a list as well as a single text: `['a', 'b']` stays as it is, and 'a'
  // becomes `['a']`. A missing `tncArr` gives an empty list, and the section is left out.
  const terms = useContent(async () => {
    const { status, data } = await rewardApi.rewardTnC({ idmerchant });
    return isYes(status) ? [data?.tncArr ?? []].flat() : undefined;
  });
  // `as const` keeps each label as a literal type, which `translate` can check, instead of
  // widening it to any string.
  const [dateLabel, date] = redeem
    ? (['ClaimedOn', redeem] as const)
    : (['ExpiresOn', expired] as const);
  // Both tests are needed. `redeem` covers a voucher that was redeemed earlier, and `fresh` one
  // redeemed just now, whose `voucher` may not have a date yet.
  const isOpen = !redeem && !fresh;

  return (
    <Overlay open onDismiss={onClose}>
      <View role="dialog" aria-modal aria-label={merchantname} style={styles.window}>
        <ScrollView contentContainerStyle={styles.content}>
          <Picture source={merchantLogo} fit="contain" style={styles.picture} />
          <SectionTitle center>
            {[merchantname, voucherValue].filter(Boolean).join(' - ')}
          </SectionTitle>
          <Text preset="small">{`${translate(dateLabel)}: ${date || '–'}`}</Text>
          <Code voucher={voucher} fresh={fresh} onCopy={copy} onClose={onClose} />
          {terms && terms.length > 0 && (
            <View style={styles.terms}>
              <Text tx="TermsConditions" preset="strong" />
              {terms.map((line) => (
                <Text key={line} preset="small">{`•  ${line}`}</Text>
              ))}
            </View>
          )}
        </ScrollView>
        <View style={styles.buttons}>
          {isOpen && (
            <Button
              tx="RedeemNow"
              small
              onPress={() => onRedeem(voucher)}
              style={styles.button}
              captionStyle={styles.caption}
            />
          )}
          <Button
            tx="Back"
            small
            preset="secondary"
            onPress={onClose}
            style={styles.button}
            captionStyle={styles.caption}
          />
        </View>
      </View>
      {copied && <Toast tx="ReferralCopyToClipboard" />}
    </Overlay>
  );
}

interface CodeProps extends Pick<Props, 'voucher' | 'fresh' | 'onClose'> {
  onCopy: (code: string) => void;
}

/**
 * Draws a button for the delivery, a code, or nothing. The delivery is tested first, so a physical
 * reward that has been redeemed doesn't show its serial as a code.
 */
function Code({ voucher, fresh, onCopy, onClose }: CodeProps) {
  const { barcodeType, rewardType, redeem, serial } = voucher;
  const router = useRouter();
  if (barcodeType === 'PHYSICAL' && (redeem || fresh)) {
    // Copies the voucher and puts the new serial in place of the old one, so that the next screen
    // gets the serial of this redemption and the prop stays unchanged.
    const selectedContent = { ...voucher, serial: fresh?.serial ?? serial };
    return (
      <View style={styles.delivery}>
        <Text tx="PhysicalRewardThankYou" preset="strong" center />
        <Button
          tx="PhysicalRewardSubmit"
          small
          preset="soft"
          onPress={() => {
            // The window belongs to the screen below and isn't a route, so opening another screen
            // doesn't close it. It has to be closed by this call.
            onClose();
            router.open('ZunoDeliveryAddressWebViewReward', { selectedContent });
          }}
        />
      </View>
    );
  }
  // A fresh serial wins. Without it, a 'NONTARVO' voucher with the serial 'A1' shows 'A1', while
  // one of another type shows no code, even if it has a serial.
  const code = fresh?.serial ?? (rewardType === 'NONTARVO' ? serial : undefined);
  return code ? (
    <VoucherCode
      voucher={voucher}
      code={code}
      type={fresh?.barcodeType}
      onCopy={() => onCopy(code)}
    />
  ) : null;
}

const styles = StyleSheet.create({
  window: {
    width: '85%',
    maxWidth: 480,
    height: '80%',
    borderRadius: radius.l,
    backgroundColor: colors.surface,
  },
  content: { flexGrow: 1, alignItems: 'center', gap: space.m, padding: space.l },
  picture: { width: 100, height: 100, borderRadius: radius.m },
  delivery: { alignSelf: 'stretch', gap: space.s },
  terms: { alignSelf: 'stretch', gap: space.xs, marginTop: space.s },
  buttons: { flexDirection: 'row', gap: space.s, padding: space.l },
  button: { flex: 1 },
  caption: { textTransform: 'uppercase' },
});
