import {
  type OneOrMore,
  type Products,
  seasonPassApi,
  type SeasonPassProduct,
  type SeasonPassService,
} from '#/api/seasonPassApi';
import { sessionToken } from '#/store/store';
import { hasCode, isYes, recordsIn } from '#/utils/values';

/** Returns the packages on sale. Undefined when the service has refused. A gateway has them one level deeper. */
export function productsOf({ code, message, status, data }: Products) {
  if (hasCode(code, 24084, 24250) && data?.status !== false) {
    const inner = data?.data ?? {};
    return recordsIn('Product' in inner ? inner.Product : (inner as OneOrMore<SeasonPassProduct>));
  }
  return message === 'success' && isYes(status) ? recordsIn(data?.Product) : undefined;
}

/** Buys a package from a line's airtime: 8002 = bought. A gateway says it with 24311 and an inner status. */
export async function buyPassByAirtime(
  order: Parameters<SeasonPassService['seasonPassAirTime']>[0],
) {
  const answer = await seasonPassApi.seasonPassAirTime({ ...order, access_token: sessionToken() });
  const isSold = hasCode(answer?.code, 24311) && isYes(answer.data?.status);
  return isSold ? { ...answer, code: 8002 } : answer;
}
