import { useWindowDimensions } from 'react-native';

import type { ProductOutlet } from '#/api/market';
import { Avatar } from '#/components/pictures/Avatar';

/** A shop that has a product. */
export function ProductImageSlide({ item }: { item: ProductOutlet }) {
  const { width } = useWindowDimensions();
  return <Avatar source={item.ImageUri} size={width * 0.15} />;
}
