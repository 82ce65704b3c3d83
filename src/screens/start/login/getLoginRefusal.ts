/** Returns the error in the URL that the login page redirects to after a failed sign-in. */
export const getLoginRefusal = (url: string): string | undefined =>
  /:\/\/callback\?(?:.*&)?error=([^&]+)/.exec(url)?.[1];
