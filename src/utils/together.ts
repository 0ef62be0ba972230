/** Returns a function that does the work once for all who call it while the work is running. */
export function together<Args extends unknown[], Result>(
  work: (...args: Args) => Promise<Result>,
): (...args: Args) => Promise<Result> {
  let running: Promise<Result> | undefined;
  return (...args) => (running ??= work(...args).finally(() => (running = undefined)));
}
