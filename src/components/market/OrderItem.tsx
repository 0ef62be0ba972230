import type { ReactNode } from 'react';

import type { OrderLine } from '#/api/market';
import { variantOf } from '#/utils/cartView';
import { marketPicture } from '#/utils/marketView';
import { ItemRow } from './ItemRow';

interface Props {
  line: OrderLine;
  /** Shown under the texts: buttons for the line. */
  children?: ReactNode;
}

/** One line of an order at a market. */
export const OrderItem = ({ line, children }: Props) => (
  <ItemRow
    picture={marketPicture(line.productImage)}
    name={line.productName}
    variant={variantOf(line)}
    quantity={line.quantity}
  >
    {children}
  </ItemRow>
);
