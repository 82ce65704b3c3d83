/** The login page comes back to the app with an address of the app's own scheme. */

const isAppCallback = (address: string): boolean => /:\/\/callback(\?|$)/.test(address);

export const isLoginCallback = (address: string): boolean =>
  isAppCallback(address) && /[?&]code=/.test(address) && /[?&]state=/.test(address);

/** Why the login page lets nobody in, when it comes back with that. */
export const getLoginRefusal = (address: string): string | undefined =>
  isAppCallback(address) ? /[?&]error=([^&]+)/.exec(address)?.[1] : undefined;
