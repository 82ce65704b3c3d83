/** Starts the app anew, with nothing kept in memory. */
export function restartApp(): void {
  location.assign('/');
}
