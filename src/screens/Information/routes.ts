import { type Area, stack } from '#/utils/routeTable';

/** News, messages, outlets, the chat with support, the operator's pages. */
export const information: Area = {
  routes: {
    TermsConditions: () => require('./pages').TermsConditions,
    PrivacyPolicy: () => require('./pages').PrivacyPolicy,
    AboutUs: () => require('./pages').AboutUs,
    ContactUs: () => require('./pages').ContactUs,
    SelfCareCenter: () => require('./Outlets').SelfCareCenter,
    LiveChat: () => require('./LiveChat').LiveChat,
    ReferralRewards: () => require('./Referral').Referral,
    DAROStore: () => require('./Outlets').DAROStore,
    news: () => require('./News/News').News,
  },
  development: {
    EarlierCampaigns: stack({
      NewCampaign: () => require('./Campaigns').Campaigns,
      DynamicCampaignForm: () => require('./CampaignForm').CampaignForm,
    }),
  },
};
