/** Why the login page lets nobody in, when it comes back to the app with that. */
export const getLoginRefusal = (address: string): string | undefined =>
  /:\/\/callback\?(?:.*&)?error=([^&]+)/.exec(address)?.[1];
