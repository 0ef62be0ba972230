/** The segments of the tab `TopUp`. Screens, links and messages name one with the parameter `subRoute`. */
export const segment = {
  payBill: 0,
  topUp: 1,
  share: 2,
  seasonPass: 3,
  validity: 4,
} as const;
