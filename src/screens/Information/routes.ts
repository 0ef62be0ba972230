import { type Area, stack } from '#/utils/routeTable';

/** News, messages, outlets, the chat with support, the operator's pages. */
export const information = {
  routes: {
    TermsConditions: () => require('./informationPages').TermsConditions,
    PrivacyPolicy: () => require('./informationPages').PrivacyPolicy,
    AboutUs: () => require('./informationPages').AboutUs,
    ContactUs: () => require('./informationPages').ContactUs,
    SelfCareCenter: () => require('./Outlets').SelfCareCenter,
    LiveChat: () => require('./LiveChat').LiveChat,
    ReferralRewards: () => require('./Referral').Referral,
    DAROStore: () => require('./Outlets').DAROStore,
    news: () => require('./News/News').News,
    Message: () => require('./News/Message').Message,
    // The self-care area has a tab with the same name as this first screen.
    MessageInbox: stack({ Inbox: () => require('./News/Inbox').Inbox }),
  },
  development: __DEV__ && {
    EarlierCampaigns: stack({
      NewCampaign: () => require('./Campaigns').Campaigns,
      DynamicCampaignForm: () => require('./CampaignForm').CampaignForm,
    }),
    newsPromotion: stack({
      NewsPromotionList: () => require('./News/NewsPromotionList').NewsPromotions,
    }),
  },
} satisfies Area;
