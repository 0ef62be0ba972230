import { screenIndexes } from './screenIndexes';

/** Names and codes that many parts of the app must agree on. */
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
  s3Credentials: {
    region: process.env.EXPO_PUBLIC_S3_REGION ?? 'ap-southeast-1',
    bucket: process.env.EXPO_PUBLIC_S3_BUCKET ?? 'kestrel-pictures',
  },
  /** Key of the stored language code. */
  language: 'language',
  /** What a payment order pays for. */
  actionCodes: {
    payBill: 1,
    topUpEwallet: 2,
    addOnData: 3,
    autoDebit: 4,
    cobpToKestrel: 5,
    FamPlanData: 6,
    topUpPrepaid: 7,
    upgradeDowngradePlan: 8,
    downgradeToPrepaid: 9,
    oneTimeDealPrepaid: 10,
    OneTimeDealPostpaid: 11,
    purchaseSeasonPassKestrel: 12,
    purchaseSeasonPassPrepaid: 13,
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
