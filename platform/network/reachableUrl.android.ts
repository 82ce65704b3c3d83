/**
 * Returns the URL unchanged: the phone needs no local replacement.
 */
export const toReachableUrl = (url: string): string => url;
