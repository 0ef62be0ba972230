/**
 * Runs once the person can see what has just changed. An app that is out of sight draws nothing, and
 * does not wait for it.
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

/** The same for work that goes on afterwards: `await drawn()`. */
export const drawn = () => new Promise<void>((resolve) => onceDrawn(resolve));
