import type { DataPlanService, DataPurchase } from '#/api/dataPlanApi';
import { AppConstants } from '#/config/appConstants';
import { addQuota, infoOf, payFromAirtime } from '../balances';
import {
  dailyPacks,
  loyaltyPacks,
  oneTimeDeals,
  postpaidPacks,
  prepaidPacks,
  subscriptions,
  welcomeDeals,
} from '../data/dataPacks';
import type { Call, Implementation } from '../service';

const { addOnData } = AppConstants.actionCodes;
const day = 24 * 60 * 60 * 1000;

/** The lists send what the app shows, not what a pack does here. */
const asListed = <Pack extends { gigabytes: number }>(packs: Pack[]) =>
  packs.map(({ gigabytes: _, ...pack }) => pack);

/** Buys a pack or a subscription from the balance of the line, at the price of the list. */
function buy(call: Call, { dataPack, msisdn, description }: DataPurchase) {
  const line = call.knownLine(msisdn);
  const packs = line.userType === 'PREPAID' ? prepaidPacks : [...postpaidPacks, ...dailyPacks];
  const pack = packs.find(({ code }) => code === dataPack);
  const subscription = subscriptions.find(({ code }) => code === dataPack);
  if (!pack && !subscription) return 'This pack is not available.';
  if (subscription && line.DataBalance) return 'This number has a data subscription already.';

  const amount = Number((pack ?? subscription)!.price);
  const problem = payFromAirtime(line, amount);
  if (problem) return problem;
  if (pack) addQuota(line, { data: pack.gigabytes });
  if (subscription) {
    const days = dataPack.includes('WKX') ? 7 : 30;
    const end = new Date(Date.now() + days * day).toISOString().slice(0, 10);
    const balusage = `${(subscription.volume / 1024).toFixed(1)} GB`;
    line.DataBalance = { balusage, enddate: `${end} 23:59:59` };
  }
  const { state, person } = call;
  state.note({ person, action: addOnData, msisdn: String(msisdn), amount, description });
  state.addOns.unshift({
    person,
    msisdn: String(msisdn),
    code: dataPack,
    megabytes: pack ? pack.gigabytes * 1024 : subscription!.volume,
    amount,
    at: new Date(),
  });
  return undefined;
}

export const dataplan: Implementation<DataPlanService> = {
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
  oneTimeDealList: (call) =>
    call.person ? { code: 15007, status: true, data: oneTimeDeals } : { code: 15008 },

  welcomeDealsGetList(call, { msisdn }) {
    call.ownLine(msisdn);
    return call.state.welcomeDeals.has(String(msisdn))
      ? { status: true, data: welcomeDeals }
      : { status: false, message: 'This number is not entitled to a welcome deal.' };
  },

  dataPrepaidPurchase(call, request) {
    const message = buy(call, request);
    return message
      ? { message: 8012, message_extra: { message }, data: { message } }
      : { message: 8011, status: true, data: { message: 'The data is on its way to your line.' } };
  },

  dataPostpaidPurchase(call, request) {
    const message = buy(call, request);
    return message
      ? { status: false, message_extra: { message } }
      : { status: true, data: { status: true } };
  },

  dataRedeemDataWithLoyaltyPoint(call, { itemcode, msisdn }) {
    const refuse = (message: string) => ({ status: false, message_extra: { message } });
    const line = call.knownLine(msisdn);
    const pack = loyaltyPacks.find((one) => one.itemcode === itemcode);
    if (!pack) return refuse('This pack is not available.');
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
    entitled.delete(msisdn);
    addQuota(line, { data: planCode === 'WELCOME30' ? 40 : 15, minutes: 100, sms: 20 });
    return { message: 8661, status: true };
  },

  validateMaxData(call, { msisdn, data }) {
    call.ownLine(msisdn);
    return data > 25 && infoOf(call.ownLine(msisdn)).plan === 'K39'
      ? { code: 24345, data: { status: 0, message: 'Your line cannot take so much data.' } }
      : { code: 24345, data: { status: 1 } };
  },

  dataPurchaseHistoryList(call, { msisdn }) {
    call.knownLine(msisdn);
    // What others have bought for a number is theirs to know.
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
      date.setMonth(date.getMonth() - back, 1);
      return date.toISOString().slice(0, 10);
    };
    const used = [
      ['38.2GB', '0'],
      ['52.75GB', '10.1'],
      ['47.5GB', '2.2'],
    ] as const;
    const history = used.map(([volume, addOn], back) => ({
      yearmonth: month(back),
      volume,
      addOn,
    }));
    return { status: true, data: { history, infoUpdated: new Date().toISOString() } };
  },

  dataUnsubscribe(call, { msisdn }) {
    const line = call.ownLine(msisdn);
    if (!line.DataBalance) return { status: false, message: 'There is no subscription to end.' };
    delete line.DataBalance;
    return { status: true, message: 'Your data subscription has ended.' };
  },
};
