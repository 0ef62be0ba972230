/** Starts the app afresh, which empties everything that it held in memory. */
export async function restartApp() {
  window.location.reload();
}
