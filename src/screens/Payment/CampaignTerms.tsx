import { contentPage } from '#/components/frames/contentPage';
import { AppConfig } from '#/config/appConfig';

export const CampaignTerms = contentPage({
  tx: 'TermsConditions',
  address: AppConfig.upsellCampaignTnc,
});
