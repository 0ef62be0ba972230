import { useState } from 'react';

import type { Market, MarketAddress } from '#/api/market';
import { marketApis } from '#/api/markets';
import { translate } from '#/i18n/i18n';
import { expectCode, orFound } from '#/utils/answers';
import { ask } from '#/utils/dialog';
import { type AddressEntry, problemOf, toAdd, toChange } from '#/utils/marketAddress';
import { confirmed } from './confirmed';

const saved = 1024;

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
    if (!answer.user) expectCode(answer);
    setAddresses(locations);
    return locations;
  };

  const change = async (request: Promise<object>) => {
    expectCode(await confirmed(request, load), saved);
    // The change is saved, even when the list can't be read.
    return load().catch(() => undefined);
  };

  return {
    addresses,
    load,
    /** Resolves to the new address as the market has saved it. */
    async add(entry: AddressEntry) {
      const known = new Set((addresses ?? (await load())).map(({ _id }) => _id));
      const isNew = ({ _id }: MarketAddress) => !known.has(_id);
      return orFound(
        async () => (await change(api.addUserAddress(toAdd(entry))))?.find(isNew),
        async () => (await load()).find((one) => isNew(one) && one.address === entry.address),
      );
    },
    async update(record: MarketAddress, entry: AddressEntry) {
      const after = await change(api.changeAddress(toChange(entry, record)));
      return after?.find(({ _id }) => _id === record._id);
    },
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
