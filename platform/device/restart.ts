/** Restarts the app with fresh memory. */
export const restartApp = (): void => location.assign('/');
