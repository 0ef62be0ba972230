/**
 * What the work comes to, or nothing when a few seconds are not enough. The work itself goes on; only
 * the person need not wait for a service that does not answer.
 */
export const briefly = <Result>(work: Promise<Result>) =>
  Promise.race([work, new Promise<undefined>((resolve) => setTimeout(resolve, 5000))]);
