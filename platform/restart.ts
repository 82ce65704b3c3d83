/** Restarts the app with an empty memory. */
export function restartApp(): void {
  location.assign('/');
}
