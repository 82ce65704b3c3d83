/**
 * Returns false, since the phone app runs on no web page.
 */
export const isLocalPage = (): boolean => false;
