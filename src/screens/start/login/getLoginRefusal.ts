/** The error with which the login page returns to the app after a failed sign-in. */
export const getLoginRefusal = (address: string): string | undefined =>
  /:\/\/callback\?(?:.*&)?error=([^&]+)/.exec(address)?.[1];
