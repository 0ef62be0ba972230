import { bexaMarketApi } from './bexaMarketApi';
import type { ApiAnswer, Client } from './client';
import type { Market, MarketFunctions } from './market';
import { miniMarketApi } from './miniMarketApi';

/** The functions of both markets. Where the markets use different names, these are the common ones. */
interface MarketApi extends Client<MarketFunctions> {
  untick(request: { itemId: string }): Promise<ApiAnswer>;
  untickMerchant(request: { merchantEmail: string }): Promise<ApiAnswer>;
  changeAddress: (typeof bexaMarketApi)['updateAddress'];
  removeAddress: (typeof bexaMarketApi)['removeUserAddress'];
}

type OwnNames = Omit<MarketApi, keyof MarketFunctions>;

/** The functions are inherited, not copied, because a service creates each one only when it is used. */
const named = (api: Client<MarketFunctions>, own: OwnNames): MarketApi =>
  Object.setPrototypeOf(own, api) as MarketApi;

export const marketApis: Record<Market, MarketApi> = {
  miniMarket: named(miniMarketApi, {
    untick: miniMarketApi.unSelectCartSingleItem,
    untickMerchant: miniMarketApi.unSelectCartMerchantProducts,
    changeAddress: miniMarketApi.UpdateAddress,
    removeAddress: miniMarketApi.RemoveUserAddress,
  }),
  bexaMarket: named(bexaMarketApi, {
    untick: bexaMarketApi.unselectCartSingleItem,
    untickMerchant: bexaMarketApi.unselectCartMerchantProducts,
    changeAddress: bexaMarketApi.updateAddress,
    removeAddress: bexaMarketApi.removeUserAddress,
  }),
};
