import { type Area, stack } from '#/utils/routeTable';

const SelectList = () => require('./SelectNumber').SelectNumber;

/** The tab in which lines are paid for. */
export const topUpStack = stack(
  {
    PayBillMain: () => require('./TopUpHub').TopUpHub,
    SelectList,
    VerifyAccount: () => require('../Auth/VerifyAccount').VerifyAccount,
    CampaignTermsConditions: () => require('./CampaignTerms').CampaignTerms,
  },
  { modal: true },
);

/** Bills, top-ups, passes, the e-wallet, and the page on which a payment is made. */
export const payment: Area = {
  routes: {
    SelectList,
    SelectPhoneContact: () => require('../Contacts/PhoneContacts').PhoneContacts,
    PaymentSecureSiteV2: () => require('./GatewayPage').GatewayPage,
  },
};
