import { AddressForm } from '#/components/market/AddressForm';

export const BexaDeliveryAddressForm = () => <AddressForm market="bexaMarket" />;
