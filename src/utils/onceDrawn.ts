/**
 * Runs once the person can see what has just changed. An app that is out of sight draws nothing, and
 * does not wait for it.
 */
export function onceDrawn(run: () => void) {
  let timer = setTimeout(run, 100);
  const frame = requestAnimationFrame(() => {
    clearTimeout(timer);
    timer = setTimeout(run);
  });
  return () => {
    cancelAnimationFrame(frame);
    clearTimeout(timer);
  };
}
