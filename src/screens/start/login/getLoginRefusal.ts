/** The error with which the login page returns to the app after a failed sign-in. */
export const getLoginRefusal = (url: string): string | undefined =>
  /:\/\/callback\?(?:.*&)?error=([^&]+)/.exec(url)?.[1];
