import { WebPage } from '#/components/frames/WebPage';
import { AppConfig } from '#/config/appConfig';
import { useParams } from '#/hooks/navigation';
import { webAddress } from '#/utils/pageUrl';

const terms = `${AppConfig.tarvoSubcriberUrl}tandc/details/e-kyc`;

/** The web page of a banner. Without a banner, the terms of a SIM activation. */
export function BannerPage() {
  const { banners } = useParams<{ banners: string }>();
  const address = banners ? webAddress(banners)?.replace(/^http:/i, 'https:') : terms;
  return <WebPage band="gradient" address={address} />;
}
