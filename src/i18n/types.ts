import type { en } from './en';

export type TextKey = keyof typeof en;

/** One choice of a picker: `value` is stored and sent, `label` is what the person reads. */
export interface ChoiceItem {
  readonly value: string;
  readonly label: string;
}

/** Keys that hold the choices of a picker in place of a text. */
export type ListKey = {
  [Key in TextKey]: (typeof en)[Key] extends readonly ChoiceItem[] ? Key : never;
}[TextKey];

/** Keys that only the English table holds, whatever the language. */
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
 * The table of a language other than English. A text that is neither English only nor named in
 * `Missing` must be there; those that are missing are shown in English.
 */
export type Translation<Missing extends TextKey = never> = {
  readonly [Key in Exclude<TextKey, EnglishOnlyKey | Missing>]: Key extends ListKey
    ? readonly ChoiceItem[]
    : string;
};
