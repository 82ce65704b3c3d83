/** Returns the URL unchanged: only browsers need local URLs in place of public ones. */
export const toLocalServiceUrl = (url: string): string => url;
