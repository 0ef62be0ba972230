import type { Area } from '#/utils/routeTable';

/** The partner bank's loans and cards. */
export const finance = {
  routes: {
    SuperAppFinance: () => require('./Home').Home,
    BankProduct: () => require('./BankProduct').BankProduct,
    ApplyForm: () => require('./ApplyForm').ApplyForm,
    CampaignFinance: () => require('./pages').CampaignFinance,
    SavePlus: () => require('./pages').SavePlus,
    AboutFinance: () => require('./AboutFinance').AboutFinance,
  },
} satisfies Area;
