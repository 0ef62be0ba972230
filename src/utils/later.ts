/** In seconds. */
const pauses = [2, 5, 15, 30, 60];

/**
 * Runs something again after a failure. The pauses get longer, and are partly random: phones that failed together
 * must not all come back together.
 */
export function later(run: () => unknown) {
  let tries = 0;
  let timer: ReturnType<typeof setTimeout> | undefined;
  return {
    isPlanned: () => timer !== undefined,
    /** Several failures at a time count as one. */
    plan(pause = pauses[Math.min(tries, pauses.length - 1)]!) {
      if (timer !== undefined) return;
      tries += 1;
      timer = setTimeout(run, pause * 1000 * (0.5 + Math.random()));
    },
    /** Call it when a run begins. This ends the wait. */
    begin() {
      clearTimeout(timer);
      timer = undefined;
    },
    /** Call it after a success. The next pause is a short one again. */
    done: () => void (tries = 0),
  };
}
