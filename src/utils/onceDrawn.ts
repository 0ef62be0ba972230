/**
 * Calls `run` when the latest change is on the screen. An app in the background draws nothing, so `run` is
 * then called after a short time. Returns a function that cancels.
 */
export function onceDrawn(run: () => void) {
  const finish = () => {
    stop();
    run();
  };
  let timer = setTimeout(finish, 100);
  const frame = requestAnimationFrame(() => {
    clearTimeout(timer);
    timer = setTimeout(finish);
  });
  const stop = () => {
    cancelAnimationFrame(frame);
    clearTimeout(timer);
  };
  return stop;
}

/** The same as `onceDrawn`, to await: `await drawn()`. */
export const drawn = () => new Promise<void>((resolve) => onceDrawn(resolve));
