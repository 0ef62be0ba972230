import { standInAddress } from '#/platform/standInAddress';

/**
 * The settings that differ between installations of the back end. Every value comes from the
 * build's environment. Without any, the app uses the stand-in back end of this repository, on
 * the machine that serves the app.
 */
const standIn =
  process.env.EXPO_PUBLIC_BACKEND_URL ??
  // A release without configured services must not send the session to an address on the phone itself.
  (__DEV__ ? standInAddress() : 'https://service-not-configured.invalid');

const withSlash = (address: string) => address.replace(/\/*$/, '/');
const withoutSlash = (address: string) => address.replace(/\/+$/, '');

/** The pages with questions, terms and contacts. */
const contentUrl = withSlash(process.env.EXPO_PUBLIC_CONTENT_URL ?? `${withSlash(standIn)}content`);
/** The host of the app's own web pages, to which payments return. */
const appWebUrl = withSlash(process.env.EXPO_PUBLIC_APP_WEB_URL ?? standIn);
/** The pages of the rebate programme. */
const partnerWebUrl = withSlash(process.env.EXPO_PUBLIC_PARTNER_WEB_URL ?? standIn);
/** The Bexa market's web pages; its API is EXPO_PUBLIC_BEXA_URL. */
const bexaWebUrl = withSlash(process.env.EXPO_PUBLIC_BEXA_WEB_URL ?? standIn);
/** The operator's public web site. */
const publicSiteUrl = withSlash(
  process.env.EXPO_PUBLIC_PUBLIC_SITE_URL ?? `${withSlash(standIn)}site`,
);
/** The site on which the courier shows its parcels. */
const courierUrl = withSlash(process.env.EXPO_PUBLIC_COURIER_URL ?? `${withSlash(standIn)}courier`);

export const AppConfig = {
  /** The operator's self-care API. */
  apiUrl: withSlash(process.env.EXPO_PUBLIC_API_URL ?? standIn),
  /** Sign-on and accounts. */
  authUrl: withSlash(process.env.EXPO_PUBLIC_AUTH_URL ?? standIn),
  /** The notification service, with the inbox. */
  notificationUrl: withSlash(process.env.EXPO_PUBLIC_NOTIFICATION_URL ?? standIn),
  ekyc: {
    /** The service that checks a user's identity. */
    baseUrl: withSlash(process.env.EXPO_PUBLIC_EKYC_URL ?? standIn),
    /** The site on which users prove their identity, and the title of its pages while they load. */
    siteUrl: withSlash(process.env.EXPO_PUBLIC_ONBOARDING_URL ?? `${withSlash(standIn)}onboarding`),
    placeholderTitle: process.env.EXPO_PUBLIC_ONBOARDING_TITLE ?? 'Loading',
    /** Where the real service compares faces, the stand-in asks a question. */
    isStandIn: !process.env.EXPO_PUBLIC_EKYC_URL && !standIn.startsWith('https:'),
    clientId: '',
    clentSecret: '',
  },
  ekycAPIGateway: {
    clientId: '',
    clientSecret: '',
  },
  minimarket: {
    /** The mini market's API. */
    baseUrl: withSlash(process.env.EXPO_PUBLIC_MINIMARKET_URL ?? `${withSlash(standIn)}minimarket`),
    trackingUrlTrackingMy: `${bexaWebUrl}webview/tracking_my?tracking_no=`,
    trackingUrlLambo: `${courierUrl}order/`,
    bnplTnc: `${bexaWebUrl}webview/bnpl-tnc`,
  },
  bexaMarket: {
    /** The Bexa market's API. */
    baseUrl: withSlash(process.env.EXPO_PUBLIC_BEXA_URL ?? `${withSlash(standIn)}bexamarket`),
    aboutUs: `${appWebUrl}webview/bexa/about`,
    faq: `${appWebUrl}webview/bexa/faq`,
    trackingUrl: `${courierUrl}order/`,
    /** The form with which dealers apply for Fenwa payments. This is the full address of an outside page. */
    fenwa: process.env.EXPO_PUBLIC_FENWA_URL ?? `${appWebUrl}webview/fenwa`,
  },
  kindra: { tnc: `${appWebUrl}webview/kindra/tnc` },
  /** The Zuno programme: its ads, rewards and terms. */
  zunoUrl: withSlash(process.env.EXPO_PUBLIC_ZUNO_PROGRAMME_URL ?? standIn),
  /** The Zuno points engine: balances and redemptions. */
  zunoPoint: withoutSlash(process.env.EXPO_PUBLIC_ZUNO_URL ?? standIn),
  /** The bill payments of the lifestyle market. */
  biltroApiUrl: withoutSlash(process.env.EXPO_PUBLIC_BILTRO_URL ?? standIn),
  /** The operator's service-oriented gateway. The app does not use it yet. */
  ssoaTARVOUrl: withoutSlash(process.env.EXPO_PUBLIC_SSOA_URL ?? standIn),
  /**
   * The plans for paying market orders in instalments, as JSON text in the form of `instalmentPlans.ts`. Without it,
   * the market offers no instalments, except with the stand-in.
   */
  instalmentPlans:
    process.env.EXPO_PUBLIC_INSTALMENT_PLANS ??
    (process.env.EXPO_PUBLIC_BILTRO_URL || standIn.startsWith('https:') ? '[]' : undefined),
  /** The family-plan service. The app does not use it yet. */
  familyPlanApiUrl: withoutSlash(process.env.EXPO_PUBLIC_FAMILY_PLAN_URL ?? standIn),
  /** The games of the lucky draw. */
  gameUrl: withoutSlash(process.env.EXPO_PUBLIC_GAME_URL ?? `${withSlash(standIn)}game`),
  /** The service that redeems referral rewards, if it is none of the services above. */
  rewardUrl: process.env.EXPO_PUBLIC_REWARD_URL ?? standIn,

  faqUrl: `${contentUrl}FaqUnauth`,
  tncUrl: `${contentUrl}TnCUnauth`,
  ppUrl: `${contentUrl}PrivacyPoliciesUnauth`,
  ContactUsUrl: `${contentUrl}ContactUsUnauth`,
  upsellCampaignTnc: `${contentUrl}TnCUnauth`,
  shareUrl: `${appWebUrl}webview/app_download`,
  AboutUsUrl: `${appWebUrl}webview/about`,
  ZunoConfirmation: `${appWebUrl}webview/zuno/tnc`,
  ZunoDeliveryAdddressRewardTNC: `${appWebUrl}webview/zuno/physicalreward-tnc`,
  ZunoDeliveryAdddressRewardWebUrl: `${appWebUrl}webview/show/`,
  paymentUrl: `${appWebUrl}payment?`,
  /** The card gateway's window for instalments. */
  instalmentWindow: `${withSlash(process.env.EXPO_PUBLIC_CARD_GATEWAY_URL ?? standIn)}payment/PaymentWindowResponsive.jsp`,
  PenjanaLocationList: `${partnerWebUrl}webview/penjana/location_list`,
  PenjanaTnc: `${partnerWebUrl}webview/penjana/tnc`,
  tarvoSubcriberUrl: publicSiteUrl,
  nonSubSignup: `${publicSiteUrl}onlinestore/user/index/kestrel-user`,
  /** The market's public web site. */
  tarvoKestrelMarketUrl: withSlash(
    process.env.EXPO_PUBLIC_MARKET_SITE_URL ?? `${withSlash(standIn)}market`,
  ),
  biltroCallbackPage: `${appWebUrl}callback/`,

  /** The app's identifiers at the sign-in providers. Without its identifier a provider can't be used. */
  signIn: {
    googleIos: process.env.EXPO_PUBLIC_GOOGLE_IOS_CLIENT_ID,
    googleAndroid: process.env.EXPO_PUBLIC_GOOGLE_ANDROID_CLIENT_ID,
    googleWeb: process.env.EXPO_PUBLIC_GOOGLE_WEB_CLIENT_ID,
    facebook: process.env.EXPO_PUBLIC_FACEBOOK_APP_ID,
    /** Replaces the providers while the account service is the stand-in. No other service accepts its sign-ins. */
    testProvider:
      process.env.EXPO_PUBLIC_AUTH_URL || standIn.startsWith('https:')
        ? undefined
        : `${withSlash(standIn)}identity`,
  },

  /** The partner bank, whose products the app shows. Its service needs no session. */
  finance: {
    baseUrl: withSlash(process.env.EXPO_PUBLIC_FINANCE_URL ?? standIn),
    email: process.env.EXPO_PUBLIC_BANK_EMAIL ?? 'hello@meranti-bank.example',
    phone: process.env.EXPO_PUBLIC_BANK_PHONE ?? '03-5550 0188',
    /**
     * A page that shows documents on phones that can't. The address ends in "url=", and the document's
     * address is added to it. Without this page, documents are opened directly.
     */
    documentViewer: process.env.EXPO_PUBLIC_DOCUMENT_VIEWER_URL ?? '',
  },

  /** The operator's contacts that appear in the app's texts. */
  careLine: process.env.EXPO_PUBLIC_CARE_LINE ?? '1800-22-8278',
  enquiries: process.env.EXPO_PUBLIC_ENQUIRIES ?? 'enquiries@tarvo.example',
  /** A text message with this keyword to this short code is answered with the data that a line has left. */
  dataBalance: {
    keyword: process.env.EXPO_PUBLIC_DATA_KEYWORD ?? 'DATA',
    shortCode: process.env.EXPO_PUBLIC_DATA_SHORT_CODE ?? '22827',
  },

  /**
   * Credentials of the API client. They are always empty in a build: anyone who has the app can read
   * everything in it, so secrets stay on the servers.
   */
  client_id: '',
  client_secret: '',
  basic_username: '',
  basic_password: '',

  /** The storage of the pictures. Their addresses are `<storage>/<bucket>/<key>`. */
  objectStorageUrl: process.env.EXPO_PUBLIC_OBJECT_STORAGE_URL
    ? withoutSlash(process.env.EXPO_PUBLIC_OBJECT_STORAGE_URL)
    : undefined,
  /** The address to which users' own pictures are uploaded, with the session token. */
  uploadUrl: process.env.EXPO_PUBLIC_UPLOAD_URL ?? `${withSlash(standIn)}upload`,

  /** If true, orders of the Bexa market cost RM 1.00. A release build can't switch it on. */
  devMode: __DEV__ && process.env.EXPO_PUBLIC_DEV_MODE === 'true',
} as const;
