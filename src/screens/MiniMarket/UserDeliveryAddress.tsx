import { AddressForm } from '#/components/market/AddressForm';

export const UserDeliveryAddress = () => <AddressForm market="miniMarket" />;
