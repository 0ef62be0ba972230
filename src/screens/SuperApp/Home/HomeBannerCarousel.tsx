import { type HomeBanner, miniMarketApi } from '#/api/miniMarketApi';
import { BannerCarousel } from '#/components/lists/BannerCarousel';
import { useContent } from '#/hooks/useContent';
import { hasCode } from '#/utils/values';
import { bannerTarget } from './tileTarget';
import { useOpenTarget } from './useVisitor';

/** The operator's own banners. */
export function HomeBannerCarousel({ again }: { again: unknown }) {
  const openTarget = useOpenTarget();
  const banners = useContent<HomeBanner[]>(async () => {
    const { message, record } = await miniMarketApi.getAllBanners({ role: 1 });
    return hasCode(message, 8084) ? record?.docs : undefined;
  }, again);

  return (
    <BannerCarousel
      banners={
        banners &&
        banners.map(({ image, link }) => ({
          picture: image,
          onPress: () => openTarget((visitor) => bannerTarget(link, visitor)),
        }))
      }
    />
  );
}
