/** Returns the error with which the login page redirects to the app after a failed sign-in. */
export const getLoginRefusal = (url: string): string | undefined =>
  /:\/\/callback\?(?:.*&)?error=([^&]+)/.exec(url)?.[1];
