/**
 * Returns the result of the work, or undefined after five seconds, so that the user need not wait for a
 * service that does not answer. The work itself goes on.
 */
export const briefly = <Result>(work: Promise<Result>) =>
  Promise.race([work, new Promise<undefined>((resolve) => setTimeout(resolve, 5000))]);
