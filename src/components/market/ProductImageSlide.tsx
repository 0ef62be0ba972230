import { useWindowDimensions } from 'react-native';

import type { ProductOutlet } from '#/api/market';
import { Avatar } from '#/components/pictures/Avatar';

/** The picture of a shop that sells the product. */
export function ProductImageSlide({ item }: { item: ProductOutlet }) {
  const { width } = useWindowDimensions();
  return <Avatar source={item.ImageUri} size={width * 0.15} />;
}
