import { WebPage } from '#/components/frames/WebPage';
import { AppConfig } from '#/config/appConfig';
import { useAppSelector } from '#/hooks/store';
import { inLanguage } from '#/utils/pageUrl';

export function CampaignTerms() {
  const locale = useAppSelector((state) => state.root.locale);
  return <WebPage tx="TermsConditions" address={inLanguage(AppConfig.upsellCampaignTnc, locale)} />;
}
