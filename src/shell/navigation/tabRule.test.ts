import { stack, type Tab, tabs } from '#/utils/routeTable';
import { tabRule } from './tabRule';

const tab = (more: Partial<Tab>): Tab => ({ label: '', icon: 'home', content: stack({}), ...more });
const shown = (swipe: boolean) => ({ shown: true, swipe });
const hidden = { shown: false, swipe: false };

const swiping = tabs(
  {
    Home: tab({ content: () => () => null }),
    Line: tab({ hides: ['AddLine'] }),
    TopUp: tab({ hides: ['History', 'SelectList'] }),
    Cart: tab({ first: hidden, hides: ['Checkout'] }),
  },
  { look: 'selfCare', swipe: true },
);
const still = tabs(
  { Notification: tab({}), Profile: tab({ hides: ['Details'], above: shown(false) }) },
  { look: 'superApp', swipe: false },
);

test.each([
  [swiping, 'Home', [], shown(true)],
  [swiping, 'TopUp', ['PayBillMain', 'History', 'Other'], hidden],
  [swiping, 'Line', ['LineManagement', 'AddFnF', 'AddLine'], shown(true)],
  [swiping, 'Cart', ['Cart'], hidden],
  [swiping, 'Cart', ['Cart', 'PaymentConfirmationPage'], shown(true)],
  [still, 'Notification', ['List'], shown(false)],
  [still, 'Notification', ['List', 'Promotions'], shown(true)],
  [still, 'Profile', ['Menu', 'Dealership'], shown(false)],
])('the bar follows the second screen: case %#', (nest, name, screens, expected) => {
  const state = { routes: screens.map((screen) => ({ name: screen })) };
  expect(tabRule(nest, { name, state })).toEqual(expected);
});
