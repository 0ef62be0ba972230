import { isMailAddress } from '#/utils/email';
import type { Delivery } from './storeOrder';

/** The form before an order. The user types the e-mail address twice. */
export type StoreDeliveryForm = Omit<Delivery, 'states' | 'preferrredLang' | 'paymentMethod'> &
  Partial<Delivery> & { cemail: string };

export const emptyForm: StoreDeliveryForm = {
  fullname: '',
  contactnum: '',
  email: '',
  cemail: '',
  address: '',
  postcode: '',
  city: '',
};

/** The store takes a backslash only between quotation marks. */
const isStoreAddress = (text: string) => isMailAddress(text) && !/^[^"]*\\/.test(text);

/** Returns the problem of each field. A dialog shows the first one, in this order. */
export function deliveryProblems(form: StoreDeliveryForm) {
  const without = (value: string, problem: string) => (value.trim() ? undefined : problem);
  return {
    fullname: without(form.fullname, 'Please enter your full name'),
    contactnum: without(form.contactnum, 'Please enter your alternate contact number'),
    address: without(form.address, 'Please enter your address'),
    postcode: without(form.postcode, 'Please specify the postcode'),
    city: without(form.city, 'Please specify the city'),
    states: form.states ? undefined : 'Please select the states',
    preferrredLang: form.preferrredLang ? undefined : 'Please select the preferrred language',
    paymentMethod: form.paymentMethod === undefined ? 'Please select a payment method' : undefined,
    email: isStoreAddress(form.email) ? undefined : 'Email not valid. Please Try again',
    cemail: form.email === form.cemail ? undefined : 'Email not same. Please Try again',
  };
}
