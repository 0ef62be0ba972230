/*
 * Loads the product behind a cart entry and hands both to the variant sheet. The sheet is open
 * from the first render, while `product` is still undefined, and the user's choice goes straight
 * to `onConfirm`. Nothing in the cart is changed here.
 */
import { useState } from 'react';

import type { CartChoice, CartItem, MarketProduct } from '#/api/market';
import { miniMarketApi } from '#/api/miniMarketApi';
import { VariantSheet } from '#/components/market/VariantSheet';
import { useOnOpen } from '#/hooks/useOnOpen';
import { useTask } from '#/hooks/useTask';
import { grantedAtMarket } from '#/utils/answers';

interface Props {
  entry: CartItem;
  onClose: () => void;
  onConfirm: (choice: CartChoice) => void;
}

/** Changes the colour, the specification or the quantity of an entry in the cart. */
export function EntryVariants({ entry, onClose, onConfirm }: Props) {
  const [product, setProduct] = useState<MarketProduct>();
  const [load] = useTask(
    async () => {
      // The request's `slug` is filled with the entry's product ID.
      const request = miniMarketApi.miniMarketProductDetail({ slug: entry.productId });
      setProduct(grantedAtMarket(await request, 1171).product);
    },
    { reads: true, onFailure: 'retry', leave: onClose },
  );
  useOnOpen(() => void load());

  return (
    <VariantSheet
      open
      entry={entry}
      product={product}
      onClose={onClose}
      onConfirm={onConfirm}
      caption="Confirm"
    />
  );
}
