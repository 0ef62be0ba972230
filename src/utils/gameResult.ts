import { isOwnLink } from '#/config/linkScheme';

/** The result of a game in a link of the app: "true" means won. Undefined for any other link. */
const statusIn = (url: string) =>
  isOwnLink(url) ? /^[^:]+:\/\/\/?\?gameStatus=([^&#]*)/.exec(url)?.[1] : undefined;

type Hear = (isWon: boolean) => void;
let playing: Hear | undefined;

/** Calls `hear` with the result of the game in front. Returns a function that unsubscribes. */
export function hearResult(hear: Hear) {
  playing = hear;
  return () => void (playing = playing === hear ? undefined : playing);
}

/**
 * Passes a result to the game in front. Returns false when the link has none. The link comes from outside
 * the app or from the frame in which the game runs.
 */
export function tellResult(url: string): boolean {
  const status = statusIn(url);
  if (status !== undefined) playing?.(status === 'true');
  return status !== undefined;
}
