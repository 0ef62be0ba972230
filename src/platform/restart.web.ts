/** Restarts the app, which clears everything that it had in memory. */
export async function restartApp() {
  window.location.reload();
}
