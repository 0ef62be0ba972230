/*
 * Draws one merchant's part of the checkout as a card: the products with their prices, the
 * delivery with its expected dates, and the order total. The amounts come from the group, and the
 * card neither changes nor sends anything. The delivery dates are counted from the phone's current
 * date, not from the checkout.
 */
import { StyleSheet, View } from 'react-native';

import { Card } from '#/components/Card';
import { Facts } from '#/components/lists/Facts';
import { ItemRow } from '#/components/market/ItemRow';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { radius, space, usePalette } from '#/components/theme';
import { type Group, priceIn, unitsOf, variantOf } from '#/utils/cartView';
import { dateParser } from '#/utils/dates';
import { marketPicture } from '#/utils/marketView';
import { rm, sumOf } from '#/utils/values';

/** Returns the date in `days` days, as "8 Jan". */
const dayIn = (days: number) => {
  const date = new Date();
  // `setDate` carries a day past the end of the month into the next one: on 28 January, 7 days
  // more set day 35, which becomes 4 February. The end of a year needs no extra care either.
  date.setDate(date.getDate() + days);
  return `${date.getDate()} ${dateParser(date, 'MMM')}`;
};

/** The products of one merchant, their delivery and their total price. */
export function CheckoutMerchant({ group }: { group: Group }) {
  const { merchant, itemsJson, fixedServiceSchedule } = group;
  const { field } = usePalette();
  // Missing fees count as 0 in both the delivery row and the total. Items of 30 and 20 with fees
  // of 5 give 55, without fees 50.
  const fees = merchant?.shippingFees ?? 0;
  return (
    <Card>
      {!!fixedServiceSchedule && <Text preset="small">{fixedServiceSchedule}</Text>}
      <SectionTitle>{merchant?.merchantName}</SectionTitle>
      {itemsJson.map((item) => (
        <ItemRow
          key={item._id}
          picture={marketPicture(item.productImage)}
          name={item.productName}
          variant={`Variant: ${variantOf(item) || '–'}`}
          price={priceIn(item, item.priceAfterDiscount)}
          before={
            item.priceBeforeDiscount > item.priceAfterDiscount
              ? priceIn(item, item.priceBeforeDiscount)
              : undefined
          }
          quantity={item.quantity}
        >
          {item.deliveryCost !== undefined && <Text preset="small">{item.deliveryCost}</Text>}
        </ItemRow>
      ))}
      <View style={[styles.shipping, { backgroundColor: field }]}>
        <Text preset="label">SHIPPING OPTION</Text>
        <Facts rows={[['Standard Delivery', rm(fees)]]} />
        <Text preset="small">{`Received by ${dayIn(7)} - ${dayIn(12)}`}</Text>
      </View>
      <Facts
        rows={[
          [
            `Order Total (${unitsOf(itemsJson)}):`,
            rm(sumOf(fees, ...itemsJson.map(({ totalItemPrice }) => totalItemPrice))),
          ],
        ]}
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  shipping: { gap: space.xs, padding: space.m, borderRadius: radius.m },
});
