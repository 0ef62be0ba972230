import { type Area, stack } from '#/utils/routeTable';

/** The activation of a SIM card, from the scan to the result. Also the student plan and the online store. */
export const ekyc = {
  routes: {
    EKYCTermsConditions: () => require('./BannerPage').BannerPage,
    EKYCSimManagement: () => require('./SimManagement').SimManagement,
    EKYCLandingPage: () => require('./Consent').Consent,
    ScanBarcodeIntro: () => require('./SimSerial').SimSerial,
    ScanBarcode: () => require('./ScanBarcode').ScanBarcode,
    SimPackDetail: () => require('./SimPack').SimPack,
    SimPackDetailFamilyPlan: () => require('./SimPack').FamilySimPack,
    SelectCountry: () => require('./DocumentChoice').DocumentChoice,
    ScanIcWithOcr: () => require('./DocumentHolder').DocumentHolder,
    OcrSummary: () => require('./HolderSummary').HolderSummary,
    SubscriberInformation: () => require('./SubscriberDetails').SubscriberDetails,
    UploadSupportDocs: () => require('./SupportingDocuments').SupportingDocuments,
    SupportDocsLectra: () => require('./SupportingDocuments').SupportingDocuments,
    SimActivationSummary: () => require('./ActivationSummary').ActivationSummary,
    EKYCVerifyIdentity: () => require('./VerifyIdentity').VerifyIdentity,
    EkycCreateProfile: () => require('./ActivationWait').ActivationWait,
    SimActivationSuccess: () => require('./ActivationResult').ActivationResult,
    RefundForm: () => require('./RefundForm').RefundForm,
    FaceRecognition: () => require('./FaceMatch').FaceMatch,
    Eligibility: () => require('./Lectra/Eligibility').Eligibility,
    Subscription: () => require('./Lectra/StudentDetails').StudentDetails,
    Scan: () => require('./Lectra/StudentCard').StudentCard,
    SIMActivationSummary: () => require('./Lectra/StudentSummary').StudentSummary,
    EKYCUpgrade: () => require('./UpgradeNotice').UpgradeNotice,
  },
  development: __DEV__ && {
    SimCards: stack({ SimCardMan: () => require('./SimCards').SimCards }),
    OnlineStore: stack({
      OnlineStoreHome: () => require('./Store/OnlineStoreHome').OnlineStoreHome,
      CheckoutPayment: () => require('./Store/CheckoutPayment').CheckoutPayment,
      OrderSumamry: () => require('./Store/OrderSummary').OrderSummary,
      WelcomeDealAndPlan: () => require('./Store/WelcomeDealAndPlan').WelcomeDealAndPlan,
      NumberSelection: () => require('./Store/NumberSelection').NumberSelection,
      DeliveryDetail: () => require('./Store/DeliveryDetail').DeliveryDetail,
      TopupAmount: () => require('./Store/TopupAmount').TopupAmount,
      MobileDevice: () => require('./Store/MobileDevice').MobileDevice,
    }),
  },
} satisfies Area;
