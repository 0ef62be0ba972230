export const AddressList = () => null;
