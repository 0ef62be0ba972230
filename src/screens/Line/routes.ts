import { type Area, stack } from '#/utils/routeTable';

/** The person's lines, favourite numbers, family and friends, and what is paid for them. */
export const line: Area = {
  routes: {
    lineAccount: stack({
      lineAccount: () => require('./LineAccount').LineAccount,
      addOnDataHistory: () => require('#/screens/Plans/Data/AddOnHistory').AddOnHistory,
    }),
  },
};
