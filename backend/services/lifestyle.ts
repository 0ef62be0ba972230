import type { Call } from '../service';

/** The bill-payment service of the lifestyle market. */
export const lifestyle = {
  /** Learns that a person has signed in. */
  checkpoint: (call: Call) => ({ status: call.person ? 1 : 0 }),
};
