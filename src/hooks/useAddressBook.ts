import { useState } from 'react';

import type { Market, MarketAddress } from '#/api/market';
import { marketApis } from '#/api/markets';
import { once, seenSince } from '#/api/once';
import { translate } from '#/i18n/i18n';
import { grantedAtMarket, madeAtMarket } from '#/utils/answers';
import { ask } from '#/utils/dialog';
import { type AddressEntry, problemOf, toAdd, toChange } from '#/utils/marketAddress';

/** Resolves to true when the address can be sent. Otherwise a dialog says what is wrong with it. */
export async function checkAddress(entry: AddressEntry) {
  const problem = problemOf(entry);
  if (!problem) return true;
  const text = translate(problem);
  await ask({ kind: 'error', title: translate('Error'), text, buttons: [translate('Back')] });
  return false;
}

/**
 * The user's delivery addresses at a market; `addresses` is undefined until they are loaded. Each change
 * reads the list again, and throws when the market refuses it.
 */
export function useAddressBook(market: Market) {
  const api = marketApis[market];
  const [addresses, setAddresses] = useState<MarketAddress[]>();

  const load = async () => {
    const answer = await api.getUserDetails({ user: '' });
    const locations = answer.user?.locations ?? [];
    if (!answer.user) grantedAtMarket(answer);
    setAddresses(locations);
    seenSince(api.addUserAddress);
    seenSince(api.changeAddress);
    return locations;
  };

  const change = async (request: Promise<object>) => {
    await madeAtMarket(request, 1024);
    // The change is saved, even when the list can't be read.
    await load().catch(() => {});
  };

  return {
    addresses,
    load,
    add: (entry: AddressEntry) => change(once(api.addUserAddress, toAdd(entry))),
    update: (record: MarketAddress, entry: AddressEntry) =>
      change(once(api.changeAddress, toChange(entry, record))),
    remove: ({ _id }: MarketAddress) => change(api.removeAddress({ locationSlug: _id })),
    makeDefault: ({ _id }: MarketAddress) =>
      change(
        api.changeDefaultAddress({
          oldDefault: addresses?.find(({ main }) => main)?._id,
          newDefault: _id,
        }),
      ),
  };
}
