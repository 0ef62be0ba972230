import { type MarketBannerItem, miniMarketApi } from '#/api/miniMarketApi';
import { BannerCarousel } from '#/components/lists/BannerCarousel';
import { useRouter } from '#/hooks/navigation';
import { useFreshContent } from '#/hooks/useContent';
import { grantedAtMarket } from '#/utils/answers';
import { marketPicture } from '#/utils/marketView';

interface Props {
  /** Each new value reads the banners again. */
  again?: unknown;
  /** Shows a failure in a dialog. */
  told?: boolean;
  height: number;
}

/** The market's banners. A tap opens a product or a merchant. */
export function MarketBanners({ again, told, height }: Props) {
  const router = useRouter();
  const read = async () => {
    // 1138: there are no banners at present.
    const answer = grantedAtMarket(await miniMarketApi.getBanner({ role: 1 }), 1513, 1138);
    return answer.bannerJSON?.items ?? [];
  };
  const { content: banners } = useFreshContent(read, { again, fresh: true, told });

  const follow = ({ isProduct, productId, merchantId }: MarketBannerItem) => {
    if (isProduct === 'true') {
      router.push('ProductDetail', { selectedItem: productId, productService: false });
    } else if (merchantId) router.open('MerchantScreen', { selectedMerchant: merchantId });
  };

  return (
    <BannerCarousel
      turnEvery={5000}
      height={height}
      banners={
        banners &&
        banners.map((banner) => ({
          picture: marketPicture(banner.src),
          onPress: () => follow(banner),
        }))
      }
    />
  );
}
