/*
 * Draws a voucher's code in one of two forms, and calls `onCopy` when the user presses it. The
 * voucher's own `barcodeType` picks the form: bars for a real type, text for 'NAN' or for none. A
 * separate `type` can change the symbology of the bars, but can't turn text into bars.
 */
import { StyleSheet, View } from 'react-native';

import type { RewardVoucher } from '#/api/rewardVoucher';
import { Touchable } from '#/components/Button';
import { Icon } from '#/components/pictures/Icon';
import { Text } from '#/components/Text';
import { colors, radius, space } from '#/components/theme';
import { BarcodeGenerator } from './BarcodeGenerator';
import { symbology } from './rewardView';

interface Props {
  voucher: RewardVoucher;
  /**
   * Comes from the caller and not from `voucher`, since a code just issued may not be in that
   * object yet.
   */
  code: string;
  /** The symbology of the code, if it isn't the one of the voucher. */
  type?: string;
  onCopy: () => void;
}

/** The code of a voucher, as a barcode or as text, and how to use it. */
export function VoucherCode({ voucher: { barcodeType }, code, type = barcodeType, onCopy }: Props) {
  // 'NAN' is a plain string here, not the number NaN, so an ordinary comparison works. With a
  // `barcodeType` of 'EAN-13' and no `type`, the default makes both the same and the bars are
  // drawn flat.
  if (barcodeType && barcodeType !== 'NAN') {
    return (
      <View style={styles.code}>
        <BarcodeGenerator
          value={code}
          text={code}
          height={70}
          viewStyle={styles.white}
          format={symbology(type ?? barcodeType)}
          flat={type === 'EAN-13'}
          onPressSerial={onCopy}
        />
        <Text tx="RedeemBarcodeInfo" preset="small" center />
      </View>
    );
  }
  // Only 'NAN' or an empty type gets this far. The first adds a frame and a caption, the second
  // shows the bare code with another hint.
  const isPromoCode = barcodeType === 'NAN';
  return (
    <View style={styles.code}>
      <View style={isPromoCode && styles.frame}>
        {isPromoCode && <Text tx="PromoCode" preset="label" center style={styles.caption} />}
        <Touchable onPress={onCopy} style={styles.row}>
          <Text preset="title" center style={styles.text}>
            {code}
          </Text>
          <Icon name="copy" size={20} color={colors.accent} />
        </Touchable>
      </View>
      <Text
        tx={isPromoCode ? 'RedeemBarcodeInfoNAN' : 'RedeemBarcodeInfoNull'}
        preset="small"
        center
      />
    </View>
  );
}

const styles = StyleSheet.create({
  code: { alignSelf: 'stretch', alignItems: 'center', gap: space.s },
  white: { alignSelf: 'stretch', paddingHorizontal: 0, backgroundColor: '#FFFFFF' },
  frame: {
    alignSelf: 'stretch',
    padding: space.m,
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderColor: colors.accent,
    borderRadius: radius.m,
  },
  caption: { textTransform: 'uppercase' },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: space.s },
  text: { flexShrink: 1 },
});
