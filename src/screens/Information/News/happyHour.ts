import type { SuperAppUser } from '#/api/authApi';
import type { NewsItem, SubscriberLine } from '#/api/dashboardApi';
import type { HappyHourOrder, SeasonPassProduct } from '#/api/seasonPassApi';
import { AppConstants } from '#/config/appConstants';
import { packagesFor, type SeasonPassPackage } from '#/screens/Payment/SeasonPass/packages';
import { subscriberOf } from '#/utils/lineView';
import { sameNumber } from '#/utils/values';

const { purchaseSeasonPassKestrel, purchaseSeasonPassPrepaid } = AppConstants.actionCodes;

/** Returns the season pass of a promotion. Undefined when it isn't on sale for the plan of this line. */
export const happyHourOffer = (
  { product_code }: Pick<NewsItem, 'product_code'>,
  { addInfo }: SubscriberLine,
  onSale: SeasonPassProduct[] | undefined,
) =>
  packagesFor(addInfo?.plan, onSale, true).find(({ idproduct }) =>
    sameNumber(idproduct, product_code),
  );

/** Whether a line can get a season pass: its record has the three counters, whatever their values are. */
export const takesPass = (line: SubscriberLine) =>
  ['Data', 'OffNetSms', 'OffNetCalls'].every((counter) => counter in line) ||
  ['data', 'SMS', 'minutes'].every((counter) => counter in (line.SeasonPass ?? {}));

const orNull = (text?: string) => text || 'null';

/** The order for one pass. The line that gets the pass pays from its airtime. */
export function happyHourOrder(
  pass: SeasonPassPackage,
  line: SubscriberLine,
  user: Partial<SuperAppUser> = {},
): HappyHourOrder {
  const { msisdn, addInfo, subscriberId } = line;
  const subscriber = subscriberOf(line);
  const plan = addInfo?.plan;
  return {
    action: plan === 'POSTPAID' ? purchaseSeasonPassKestrel : purchaseSeasonPassPrepaid,
    amount: pass.amount,
    currency: 'MYR',
    description: `${plan} - Season Pass ${pass.proddesc} Purchase (${msisdn})`,
    idproduct: pass.idproduct,
    prodcode: pass.prodcode,
    is_happy_hour: true,
    qty: 1,
    gst: pass.ipayGst,
    gstCharge: pass.ipayGstCharge,
    msisdn,
    subscriptionId: subscriberId,
    subsname: subscriber.name,
    postalAddr: orNull(subscriber.address),
    postCode: orNull(subscriber.postalCode),
    city: orNull(subscriber.city),
    user_id: user.id,
    email: user.email,
  };
}
