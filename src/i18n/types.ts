import type { en } from './en';

export type TextKey = keyof typeof en;

/** The key of a text, or words that are the same in all languages. */
export type Wording = TextKey | { words: string };

/** One choice of a picker: `value` is stored and sent, `label` is shown. */
export interface ChoiceItem {
  readonly value: string;
  readonly label: string;
}

/** Keys whose value is a list of choices for a picker, not a text. */
export type ListKey = {
  [Key in TextKey]: (typeof en)[Key] extends readonly ChoiceItem[] ? Key : never;
}[TextKey];

/** Keys that have only an English text, which all languages show. */
export type EnglishOnlyKey =
  | 'AuthProgres'
  | 'AvailableItems'
  | 'Kestrel'
  | 'Bonus'
  | 'BuyAgain'
  | 'BuyAgainMessage'
  | 'CancelOrder'
  | 'CancelOrderMessage'
  | 'CancelOrderSuccess'
  | 'TARVODealerstores'
  | 'Clear'
  | 'Description'
  | 'IDNumber'
  | 'DownloadMyTARVO'
  | 'EmptyMessages'
  | 'EnterHereMessage'
  | 'EnterTypeConcern'
  | 'FaceImageLabel'
  | 'filterBy'
  | 'IcBackImage'
  | 'IcFrontImage'
  | 'JaringanPrihatin'
  | 'JaringanPrihatinCongratsText'
  | 'JaringanPrihatinDailyData'
  | 'JaringanPrihatinExpireIn'
  | 'JaringanPrihatinRedemptionHistory'
  | 'JaringanPrihatinPhoneBundleLocation'
  | 'JaringanPrihatinRedeemedHistory'
  | 'JaringanPrihatinRedeemed'
  | 'JaringanPrihatinRedeemedMessage'
  | 'JaringanPrihatinRedeemedMessage1'
  | 'JaringanPrihatinRegistration'
  | 'JaringanPrihatinSuccess'
  | 'JaringanPrihatinTerminate'
  | 'JaringanPrihatinTermination'
  | 'JaringanPrihatinTerminateMessage'
  | 'JaringanPrihatinUsed'
  | 'KindraHelpedStudents'
  | 'LoyaltyRewards'
  | 'MostPurchased'
  | 'MostReviewed'
  | 'MostRatings'
  | 'Msisdn'
  | 'MyLoyaltyPoint'
  | 'MyRedeem'
  | 'NotApplicable'
  | 'NotNow'
  | 'NothingHereMessageRedemptionHistory'
  | 'Nric'
  | 'PenjanaBonusDescription'
  | 'PenjanaLocationText'
  | 'PenjanaNotEligible'
  | 'PenjanaPendingRegistration'
  | 'PenjanaPhoneBundleDescription'
  | 'PenjanaPlanRebateDescription'
  | 'PenjanaRecordNotFound'
  | 'PenjanaRegistrationInstruction'
  | 'PhoneBundle'
  | 'PlanRebate'
  | 'PrihatinSelectPackage'
  | 'PrihatinRebate'
  | 'PrihatinRebateRegistrationError'
  | 'ProductSpecification'
  | 'Process'
  | 'ReadTnc'
  | 'RealTimeMessage'
  | 'Register'
  | 'RefundSubmitSuccess'
  | 'SearchKestrelApp'
  | 'SeasonPassBalance'
  | 'SeasonPassBalanceDonate'
  | 'SeasonPassBalanceDonateHistory'
  | 'SeasonPassBalanceDonated'
  | 'SeasonPassBalanceDonateNow'
  | 'SeasonPassBalanceDonateSource'
  | 'SeasonPassBalanceDonateKindra'
  | 'SeasonPassBalanceDonateKindraGlobalDataBalance'
  | 'SeasonPassBalanceDonateKindraDonateNow'
  | 'SeasonPassBalanceDonateKindraGlobalDonation'
  | 'SeasonPassBalanceDonateKindraProceed'
  | 'SeasonPassBalanceDonateKindraProceedDesc'
  | 'SelfCareRegistration'
  | 'SubmitRefundForm'
  | 'TermsConditionsLastUpdated'
  | 'TermsConditionsTitle'
  | 'Titles'
  | 'TncTarvoOnlineStore'
  | 'TrackingNo'
  | 'UploadImage'
  | 'ViewLocations'
  | 'XTRA'
  | 'otpLength'
  | '7017'
  | 'EWalletBlance'
  | 'zuno'
  | 'ViewYourActivity'
  | 'dataBalance';

/**
 * The texts of a language other than English. All keys are required except those of
 * `EnglishOnlyKey` and `Missing`, which are shown in English.
 */
export type TranslationTable<Missing extends TextKey = never> = {
  readonly [Key in Exclude<TextKey, EnglishOnlyKey | Missing>]: Key extends ListKey
    ? readonly ChoiceItem[]
    : string;
};
