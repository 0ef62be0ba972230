/** Calls `report` with whether the browser has a connection. Returns a function that unsubscribes. */
export function watchReachability(report: (reachable: boolean | null) => void) {
  const tell = () => report(navigator.onLine);
  tell();
  window.addEventListener('online', tell);
  window.addEventListener('offline', tell);
  return () => {
    window.removeEventListener('online', tell);
    window.removeEventListener('offline', tell);
  };
}
