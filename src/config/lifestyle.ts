/**
 * The names that the bill-payment service uses, and the choices that its pages offer. Agreed with the
 * operator, also where nothing uses them yet.
 */

/** The kinds of billers. */
export const CATEGORY = {
  MOBILEPIN: 'MobilePIN',
  PREPAID: 'Prepaid',
  DATAPACKAGE: 'Data',
  POSTPAID: 'Postpaid',
  BROADBAND: 'Broadband',
  WATER: 'Water',
  ELECTRICITY: 'Electricity',
  ENTERTAINTMENT: 'Entertainment',
  LOCALCOUNCIL: 'LocalCouncils',
} as const;
export type BillCategory = (typeof CATEGORY)[keyof typeof CATEGORY];

/** These are paid for a mobile number, all others for an account number. */
export const phoneCategories: readonly BillCategory[] = [
  CATEGORY.MOBILEPIN,
  CATEGORY.PREPAID,
  CATEGORY.POSTPAID,
];

export const METHOD = { DIRECT: 'Direct', SOFTPIN: 'SoftPIN' } as const;

export const PrepaidTopUpTypes = [
  { category: CATEGORY.MOBILEPIN, type: 'Pin', method: METHOD.SOFTPIN },
  { category: CATEGORY.PREPAID, type: 'Prepaid', method: METHOD.DIRECT },
] as const;

/** The states of an order, in the form that the list's request needs. */
export const PaymentStatus = {
  COMPLETED: 'Completed',
  PROCESSING: 'Processing',
  PROCESSING_FAILED: 'ProcessingFailed',
  REFUNDED: 'Refunded',
  PAYMENT_FAILED: 'PaymentFailed',
} as const;
export type PaymentState = (typeof PaymentStatus)[keyof typeof PaymentStatus];

export const SubmitTypes = { EDIT: 'edit', ADD: 'add', DELETE: 'delete' } as const;

export const AccountTypes = [
  { label: 'Prepaid', value: 'Prepaid' },
  { label: 'Postpaid', value: 'Postpaid' },
  { label: 'Bills', value: 'Bills' },
] as const;

export const AccountBillServices = [
  { label: 'Broadband', value: CATEGORY.BROADBAND },
  { label: 'Electricity', value: CATEGORY.ELECTRICITY },
  { label: 'Entertainment', value: CATEGORY.ENTERTAINTMENT },
  { label: 'Council', value: CATEGORY.LOCALCOUNCIL },
  { label: 'Water', value: CATEGORY.WATER },
] as const;

interface Tab<Value> {
  id: number;
  title: string;
  /** Null means all. */
  value: Value | null;
}

export const AccountProductTab: readonly Tab<BillCategory>[] = [
  { id: 0, title: 'ALL', value: null },
  { id: 1, title: 'PREPAID', value: CATEGORY.PREPAID },
  { id: 2, title: 'POSTPAID', value: CATEGORY.POSTPAID },
  { id: 3, title: 'BROADBAND', value: CATEGORY.BROADBAND },
  { id: 4, title: 'WATER', value: CATEGORY.WATER },
  { id: 5, title: 'ELECTRICITY', value: CATEGORY.ELECTRICITY },
  { id: 6, title: 'ENTERTAINMENT', value: CATEGORY.ENTERTAINTMENT },
  { id: 7, title: 'COUNCIL', value: CATEGORY.LOCALCOUNCIL },
];

export const ActivityStatusList = [
  { id: 0, img: 'more', title: 'All', value: null },
  { id: 1, img: 'check', title: 'Completed', value: PaymentStatus.COMPLETED },
  { id: 2, img: 'clock', title: 'Processing', value: PaymentStatus.PROCESSING },
  { id: 3, img: 'warning', title: 'Process Failed', value: PaymentStatus.PROCESSING_FAILED },
  { id: 4, img: 'refresh', title: 'Refunded', value: PaymentStatus.REFUNDED },
  { id: 5, img: 'close', title: 'Payment Failed', value: PaymentStatus.PAYMENT_FAILED },
] as const satisfies readonly (Tab<PaymentState> & { img: string })[];

export const OperatorFormat = { Numeric: 'Numeric', Alphanumeric: 'Alphanumeric' } as const;
export const OperatorParameter = {
  PhoneNumber: 'PhoneNumber',
  AccountNumber: 'AccountNumber',
} as const;
export const InputTypeAccount = ['phonenumber', 'account'] as const;

/** The service has no choices for these yet. */
export const ActivityStatusTab = [] as const;
export const ActivityProductTab = [] as const;
export const BILLS = {};
export const PREPAID = {};

/** The kinds of dialogs of the mini market and of the bill payments. */
export const MODAL_ACTION_TYPE = {
  PROMPT: 'prompt',
  ALERT: 'alert',
  ERROR: 'error',
  SUCCESS: 'success',
  RETRY: 'retry',
} as const;

/** The fonts and colours of the bill payments. The payment pages of the mini market have the same. */
export const BILTRO_FONT_FAMILY = {
  REGULAR: 'AvertaStd-Regular',
  SEMIBOLD: 'AvertaStd-Semibold',
  BOLD: 'AvertaStd-Bold',
} as const;
export const BILTRO_COLOR_SCHEME = {
  PRIMARY: '#7414C1',
  BLACK: '#000000',
  WHITE: '#FFFFFF',
} as const;
export const BUTTON_COLOR = { ACTIVE: '#7414C1', INACTIVE: '#DFD0EB' } as const;
export const BILTRO_COLOR_ACTION = {
  ERROR: '#FE0F0F',
  ALERT: '#FFB702',
  SUCCESS: '#71BE35',
  HOVER: '#941CF5',
  RETRY: '#FE623D',
  PROCESSING: '#FF5C00',
  COMPLETED: '#05BA17',
  REFUND: '#FE0F0F',
  REFUNDED: '#05BAAF',
  PROCESS_FAILED: '#FF0000',
  PAYMENT_FAILED: '#FE0F0F',
  ACTION_TAKE: '#CC00FF',
  UPDATE_SUCCESS: '#71BE35',
  UPDATE_FAILED: '#FE623D',
  DELETE: '#FFB702',
  DISABLED_BUTTTON: '#DFD0EB',
  ACTIVE_BUTTON: '#7414C1',
  ACTIVITY_LIST: '#969696',
  ACTIVITY_DATE: '#686868',
  PAYMENT_RETRY: '#FE623D',
  PAYMENT_SUCCESS: '#71BE35',
  DISABLED_PROMOTION_CODE: '#D9D9D9',
} as const;
export const TRINDLE_FONT_FAMILY = BILTRO_FONT_FAMILY;
export const TRINDLE_COLOR_SCHEME = BILTRO_COLOR_SCHEME;
export const TRINDLE_COLOR_ACTION = BILTRO_COLOR_ACTION;
