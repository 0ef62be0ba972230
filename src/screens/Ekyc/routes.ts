import { type Area, stack } from '#/utils/routeTable';

/** A SIM card brought to life: scan, identity check, result; the student plan, the online store. */
export const ekyc: Area = {
  routes: {
    EKYCTermsConditions: () => require('./BannerPage').BannerPage,
    EKYCSimManagement: () => require('./SimManagement').SimManagement,
    EKYCLandingPage: () => require('./Consent').Consent,
    ScanBarcodeIntro: () => require('./SimSerial').SimSerial,
    ScanBarcode: () => require('./ScanBarcode').ScanBarcode,
    SimPackDetail: () => require('./SimPack').SimPack,
    SimPackDetailFamilyPlan: () => require('./SimPack').FamilySimPack,
    EKYCUpgrade: () => require('./UpgradeNotice').UpgradeNotice,
  },
  development: {
    SimCards: stack({ SimCardMan: () => require('./SimCards').SimCards }),
  },
};
