import { screenIndexes } from './screenIndexes';

/** Names and codes that many parts of the app share. */
export const AppConstants = {
  screenIndexes,
  /** Service names of the credential store. */
  keyChain: {
    tarvoId: 'tarvoId',
    userSelfcare: 'userSelfcare',
    firebase: 'firebase',
    minimarket: 'minimarket',
    bexamarket: 'bexamarket',
    wexo: 'wexo',
    firstLogin: 'firstLogin',
    defaultLanguage: 'defaultLanguage',
    dashBoardWalkThrough: 'dashBoardWalkThrough',
  },
  /** The bucket with the pictures, and its region if the storage has no address of its own. */
  s3Credentials: {
    region: process.env.EXPO_PUBLIC_S3_REGION ?? 'ap-southeast-1',
    bucket: process.env.EXPO_PUBLIC_S3_BUCKET ?? 'kestrel-pictures',
  },
  /** The key of the stored language code. */
  language: 'language',
  /** The codes for what a payment order pays. They are the same in every service. */
  actionCodes: {
    payBill: 1,
    purchaseSeasonPassKestrel: 2,
    FamPlanData: 3,
    autoDebit: 4,
    cobpToKestrel: 5,
    addOnData: 6,
    topUpPrepaid: 7,
    upgradeDowngradePlan: 9,
    bindCard: 10,
    OneTimeDealPostpaid: 11,
    topUpEwallet: 12,
    downgradeToPrepaid: 13,
    oneTimeDealPrepaid: 14,
    purchaseSeasonPassPrepaid: 47,
    /** Without a sign-in. */
    guestBill: 40,
    guestTopUp: 42,
    miniMarketOrder: 53,
    bexaMarketOrder: 54,
  },
  orderType: {
    payBill: 400,
    topUpPrepaid: 500,
    topUpEwallet: 600,
    topUpSoftpin: 700,
    oneTimeDeal: 800,
    downgradeToPrepaid: 900,
  },
  orderFrom: 'KESTRELAPP',
} as const;
