/*
 * Answers the app's requests about mobile data: lists of packs, purchases, deals and history. A
 * purchase looks up the line, finds the pack in the back end's own lists, takes the payment and
 * only then adds the data, so a refusal adds nothing. `buyPack` and `subscribe` return a text on
 * refusal and undefined on success, which the service functions turn into the codes of their
 * answers. Lines, add-ons and deals live in the state of the call.
 */
import type { SubscriberLine } from '#/api/dashboardApi';
import type {
  DataPlanService,
  DataPurchase,
  DataSubscriptionProduct as Subscription,
} from '#/api/dataPlanApi';
import { AppConstants } from '#/config/appConstants';
import {
  dailyPacks,
  findPack,
  loyaltyPacks,
  oneTimeDeals,
  postpaidPacks,
  prepaidPacks,
  subscriptions,
  welcomeDeals,
} from '../data/dataPacks';
import { addPack } from '../lines/addOns';
import { addQuota, extendValidity, payFromAirtime, quotaOf } from '../lines/balances';
import { winChance } from '../sales/games';
import type { Call, Implementation } from '../service';

const { addOnData } = AppConstants.actionCodes;
const day = 24 * 60 * 60 * 1000;
/** In GB. */
const mostData = 75;

/** Returns packs without `gigabytes`, which only the stand-in needs. */
const asListed = <Pack extends { gigabytes: number }>(packs: Pack[]) =>
  packs.map(({ gigabytes: _, ...pack }) => pack);

const unavailable = 'This pack is not available.';

/** Buys a pack from a prepaid line's credit or on a postpaid line's bill. May return an error text. */
function buyPack(
  call: Call,
  userType: SubscriberLine['userType'],
  { dataPack, msisdn, description }: DataPurchase,
) {
  const line = call.knownLine(msisdn);
  // For a line of the other type this is false, which ends as an unknown pack does: a postpaid
  // number can't buy from the prepaid list.
  const pack = line.userType === userType && findPack(userType, dataPack);
  if (!pack) return unavailable;
  // The price comes from the list. The amount in the request is not read.
  const amount = Number(pack.price);
  const problem = payFromAirtime(line, amount);
  if (problem) return problem;
  addPack(call, line, pack, amount);
  const { state, person } = call;
  state.note({ person, action: addOnData, msisdn: String(msisdn), amount, description });
  return undefined;
}

/**
 * Subscribes a prepaid line. If the season pass has more data than a weekly or monthly pack, the data comes
 * from there; otherwise the credit pays. A new pack is added to what is left of earlier ones.
 */
function subscribe(call: Call, msisdn: string, { code, volume = 0, price, ...pack }: Subscription) {
  const line = call.knownLine(msisdn);
  if (line.userType !== 'PREPAID') return unavailable;
  // The volume is in MB, so 5120 becomes 5 GB.
  const gigabytes = volume / 1024;
  // A day pack is paid from the credit even if the season pass has enough, unless it is marked
  // `BasicInternet`.
  const isDaily = code.includes('DAYX') && !pack.BasicInternet;
  // The pass must hold more than the pack: exactly 5 GB doesn't pay for 5 GB, and the credit is
  // charged.
  if (!pack.AirtimeOnly && !isDaily && quotaOf(line).data > gigabytes)
    addQuota(line, { data: -gigabytes });
  else {
    const problem = payFromAirtime(line, price);
    if (problem) return problem;
  }
  const days = code.includes('DAYX') ? 1 : code.includes('WKX') ? 7 : 30;
  // The end has a fixed-width form with the year first, so comparing two of them as text also
  // compares them in time. A weekly pack bought on 2024-03-09 ends on 2024-03-16 23:59:59.
  const end = `${new Date(Date.now() + days * day).toISOString().slice(0, 10)} 23:59:59`;
  const { balusage = '0', enddate = '' } = line.DataBalance ?? {};
  // `parseFloat` reads the number in front of the unit, so 5 GB on top of '2.5 GB' gives '7.5 GB'.
  // The later end wins: a weekly pack doesn't shorten a monthly one that still runs for 20 days.
  line.DataBalance = {
    balusage: `${(Number.parseFloat(balusage) + gigabytes).toFixed(1)} GB`,
    enddate: end > enddate ? end : enddate,
  };
  return undefined;
}

/** Returns the link that tells the app about a chance in a game. Each subscription wins one. */
function gameLink({ person, origin }: Call) {
  const { gameUrl: game_url, ...chance } = winChance(person, origin);
  return { game_url: `kestreltarvo://?${new URLSearchParams({ game_url, ...chance })}` };
}

export const dataPlanService: Implementation<DataPlanService> = {
  getKestrelPackageList: () => ({
    message: 'success',
    status: true,
    data: [
      { description: 'RM 10 off your first order above RM 60', itemcode: 'HELLO10' },
      { description: 'Free delivery on phones and tablets', itemcode: 'SHIPFREE' },
      { description: '15% off headphones and speakers', itemcode: 'SOUND15' },
    ],
  }),

  dataPrepaidAddOnProductList: () => ({
    status: true,
    data: { DataList: asListed(prepaidPacks) },
  }),
  dataPostpaidAddOnProductList: () => ({
    status: true,
    data: { DataList: asListed(postpaidPacks) },
  }),
  dataGetGrmProductList: () => ({ status: true, data: { DataList: asListed(dailyPacks) } }),
  dataAddOnListLoyaltyPoint: () => ({ status: true, data: asListed(loyaltyPacks) }),
  dataSusbcriptionProductList: () => ({
    message: 'success',
    status: true,
    data: { DataList: subscriptions },
  }),
  oneTimeDealList({ state, person }) {
    if (!person) return { code: 15008 };
    // Deals are kept under the person's first number, a space and the deal's id. Code that records
    // a taken deal must build the same key.
    const isTaken = (id: string) => state.takenDeals.has(`${person.lines[0]} ${id}`);
    return { code: 15007, status: true, data: oneTimeDeals.filter(({ id }) => !isTaken(id)) };
  },

  welcomeDealsGetList(call, { msisdn }) {
    call.ownLine(msisdn);
    return call.state.welcomeDeals.has(String(msisdn))
      ? { status: true, data: welcomeDeals }
      : { status: false, message: 'This number is not entitled to a welcome deal.' };
  },

  dataPrepaidPurchase(call, request) {
    const subscription = subscriptions.find(({ code }) => code === request.dataPack);
    const message = subscription
      ? subscribe(call, request.msisdn, subscription)
      : buyPack(call, 'PREPAID', request);
    if (message) return { message: 8012, message_extra: { message }, data: { message } };
    const data = { message: 'The data is on its way to your line.' };
    // `gameLink` runs only after a subscription has succeeded, because it wins a chance through
    // `winChance`. For other packs the spread adds nothing.
    return { message: 8011, status: true, data: { ...data, ...(subscription && gameLink(call)) } };
  },

  dataPostpaidPurchase(call, request) {
    const message = buyPack(call, 'POSTPAID', request);
    return message
      ? { status: false, message_extra: { message } }
      : { status: true, data: { status: true } };
  },

  dataRedeemDataWithLoyaltyPoint(call, { itemcode, msisdn }) {
    const refuse = (message: string) => ({ status: false, message_extra: { message } });
    const line = call.knownLine(msisdn);
    const pack = loyaltyPacks.find((one) => one.itemcode === itemcode);
    if (!pack) return refuse('This pack is not available.');
    // A line without a points field counts as one with 0 points. This check keeps the subtraction
    // below from going under zero.
    if ((line.TotalBonusPoints ?? 0) < pack.pointrequired) {
      return refuse('There are not enough points for this pack.');
    }
    line.TotalBonusPoints = (line.TotalBonusPoints ?? 0) - pack.pointrequired;
    addQuota(line, { data: pack.gigabytes });
    return { status: true, message: `${pack.gigabytes} GB is on ${msisdn}.` };
  },

  addWelcomeDeal(call, { msisdn, planCode }) {
    const refuse = (message: string) => ({ message: 8660, data: { message } });
    const line = call.ownLine(msisdn);
    const { welcomeDeals: entitled } = call.state;
    const deal = welcomeDeals.find(({ spCode }) => spCode === planCode);
    if (!entitled.has(msisdn) || !deal) return refuse('This deal is no longer available.');
    const problem = payFromAirtime(line, Number(deal.Price));
    if (problem) return refuse(problem);
    // The right to the deal ends only after the payment. A number whose payment was refused keeps
    // it and can try again.
    entitled.delete(msisdn);
    addQuota(line, { data: planCode === 'WELCOME30' ? 40 : 15, minutes: 100, sms: 20 });
    extendValidity(line, 28);
    return { message: 8661, status: true };
  },

  validateMaxData(call, { msisdn, data }) {
    // The limit itself is allowed: 70 GB plus 5 fits, 70 plus 6 doesn't. Both answers have the
    // same code, so `data.status` tells them apart.
    const fits = quotaOf(call.ownLine(msisdn)).data + data <= mostData;
    return fits
      ? { code: 24345, data: { status: 1 } }
      : {
          code: 24345,
          data: {
            status: 0,
            message: `A line can hold ${mostData} GB. Please use some of it first.`,
          },
        };
  },

  dataPurchaseHistoryList(call, { msisdn }) {
    call.knownLine(msisdn);
    // Only the buyer can see a purchase.
    const rows = call.state.addOns
      .filter((one) => one.msisdn === String(msisdn) && one.person === call.person)
      .map(({ code, at, megabytes, amount }) => ({
        prodCode: code,
        transOn: at.toISOString().slice(0, 19).replace('T', ' '),
        Data: megabytes,
        amount,
      }));
    return rows.length ? { status: 1, data: rows } : { status: 0, message: 'No Record Found' };
  },

  dataBuffetHistory(call, { msisdn }) {
    call.ownLine(msisdn);
    const month = (back: number) => {
      const date = new Date();
      // Setting day 1 together with the month avoids an overflow: on 31 March, one month back
      // alone would mean 31 February, which rolls over into March.
      date.setMonth(date.getMonth() - back, 1);
      return date.toISOString().slice(0, 10);
    };
    const topUps: [monthsAgo: number, volume: string, addOn: string][] = [
      [0, '10.1GB', 'RM 15'],
      [0, '2.2GB', 'RM 5'],
      [1, '20GB', 'RM 25'],
      [2, '5GB', 'RM 10'],
    ];
    const history = topUps.map(([back, volume, addOn]) => ({
      yearmonth: month(back),
      volume,
      addOn,
    }));
    return { status: true, data: { history, infoUpdated: new Date().toISOString() } };
  },

  dataUnsubscribe(call, { msisdn }) {
    const line = call.ownLine(msisdn);
    if (!line.DataBalance) return { status: false, message: 'There is no subscription to end.' };
    // The data and its end date go together, so the next subscription counts from 0 GB. No credit
    // is paid back here.
    delete line.DataBalance;
    return { status: true, message: 'Your data subscription has ended.' };
  },
};
