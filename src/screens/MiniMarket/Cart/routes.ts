/*
 * Defines the cart tab: its label and icon, and the pages that can be opened within it. Pages are
 * opened by their key, as the terms page does with 'PaymentSchedule', so a key must keep its
 * spelling even where the component has another name.
 */
import { stack, type Tab } from '#/utils/routeTable';
import { addFavoriteScreen } from '../../Line/routes';

/**
 * One page serves two routes below. The `require` sits inside a function, so the module is not
 * loaded until the page is asked for.
 */
const CardGatewayPage = () => require('../../Payment/GatewayPage').CardGatewayPage;

/** The cart, and the pages between it and the paid order. */
export const shoppingCart = {
  label: 'Cart',
  icon: 'cart',
  countsCart: true,
  content: stack({
    Cart: () => require('./CartScreen').CartScreen,
    UserDeliveryAddress: () => require('../UserDeliveryAddress').UserDeliveryAddress,
    Checkout: () => require('./Checkout').Checkout,
    Installment: () => require('./InstallmentTerms').InstallmentTerms,
    DeliveryAddress: () => require('./DeliveryAddress').DeliveryAddress,
    SelectList: () => require('../../Payment/SelectNumber').SelectNumber,
    AddFavorite: addFavoriteScreen,
    RatingReview: () => require('../Lists/RatingReview').RatingReview,
    // This key leads to the pay-later terms, whose button opens the next route.
    BNPLConfirmation: () => require('./PayLaterTerms').PayLaterTerms,
    PaymentSchedule: () => require('./PaymentSchedule').PaymentSchedule,
    CreditCardInstallment: () => require('./ChooseInstalments').ChooseInstalments,
    TrindleGatePayment: CardGatewayPage,
    InstallMentTrindleGatePayment: CardGatewayPage,
    PaymentConfirmationPage: () => require('./ConfirmPayment').ConfirmPayment,
  }),
  first: { shown: false, swipe: false },
  hides: [
    'UserDeliveryAddress',
    'Checkout',
    'DeliveryAddress',
    'SelectList',
    'AddFavorite',
    'RatingReview',
    'BNPLConfirmation',
    'PaymentSchedule',
  ],
} satisfies Tab;
