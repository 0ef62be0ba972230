/** What a link says of the game that leads to it: "true" = won. Other links say nothing. */
const statusIn = (url: string) => /^kestreltarvo:\/\/\/?\?gameStatus=([^&#]*)/.exec(url)?.[1];

type Hear = (isWon: boolean) => void;
let playing: Hear | undefined;

/** The game in front hears how it has ended. Gives the way to stop. */
export function hearResult(hear: Hear) {
  playing = hear;
  return () => void (playing = playing === hear ? undefined : playing);
}

/**
 * Tells the game in front of its result, if the link is one: it reaches the app from outside, or by the frame
 * in which the game is played.
 */
export function tellResult(url: string): boolean {
  const status = statusIn(url);
  if (status !== undefined) playing?.(status === 'true');
  return status !== undefined;
}
