/**
 * Returns false, as the phone app has no page address.
 */
export const isLocalhost = (): boolean => false;
