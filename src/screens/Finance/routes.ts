import type { Area } from '#/utils/routeTable';

/** The partner bank's loans and cards. */
export const finance = {
  routes: {
    SuperAppFinance: () => require('./FinanceHome').FinanceHome,
    BankProduct: () => require('./BankProduct').BankProduct,
    ApplyForm: () => require('./ApplyForm').ApplyForm,
    CampaignFinance: () => require('./financePages').CampaignFinance,
    SavePlus: () => require('./financePages').SavePlus,
    AboutFinance: () => require('./AboutFinance').AboutFinance,
  },
} satisfies Area;
