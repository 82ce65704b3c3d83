/** Restarts the app with an empty memory. */
export const restartApp = (): void => location.assign('/');
