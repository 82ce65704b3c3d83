/** Returns whether a URL is that of a web page, and not for another app or a script. */
export const isWebUrl = (url: string): boolean => /^https?:\/\//i.test(url);
