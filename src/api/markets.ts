import { bexaMarketApi } from './bexaMarketApi';
import type { ApiAnswer } from './client';
import type { Market, MarketFunctions } from './market';
import { miniMarketApi } from './miniMarketApi';

/** What both markets can do, also where each of them spells a function in its own way. */
interface MarketApi extends MarketFunctions {
  untick(request: { itemId: string }): Promise<ApiAnswer>;
  untickMerchant(request: { merchantEmail: string }): Promise<ApiAnswer>;
  changeAddress: (typeof bexaMarketApi)['updateAddress'];
  removeAddress: (typeof bexaMarketApi)['removeUserAddress'];
}

type OwnNames = Omit<MarketApi, keyof MarketFunctions>;

/** A service makes its functions when they are asked for, so they are inherited, not copied. */
const named = (api: MarketFunctions, own: OwnNames): MarketApi =>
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
