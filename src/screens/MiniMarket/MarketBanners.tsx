import { type MarketBannerItem, miniMarketApi } from '#/api/miniMarketApi';
import { BannerCarousel } from '#/components/lists/BannerCarousel';
import { useRouter } from '#/hooks/navigation';
import { useContent } from '#/hooks/useContent';
import { marketPicture } from '#/utils/marketView';
import { hasCode } from '#/utils/values';

/** The market's banners. A tap opens a product or a merchant. */
export function MarketBanners() {
  const router = useRouter();
  const banners = useContent(async () => {
    const { message, bannerJSON } = await miniMarketApi.getBanner({ role: 1 });
    return hasCode(message, 1513) ? bannerJSON?.items : undefined;
  });

  const follow = ({ isProduct, productId, merchantId }: MarketBannerItem) => {
    if (isProduct === 'true') {
      router.push('ProductDetail', { selectedItem: productId, productService: false });
    } else if (merchantId) router.open('MerchantScreen', { selectedMerchant: merchantId });
  };

  return (
    <BannerCarousel
      turnEvery={5000}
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
