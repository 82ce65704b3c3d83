/**
 * Whether an address is that of the checkout's last page, which says that the order was placed. Older checkouts end at
 * "thank_you".
 */
export const isOrdered = (url: string): boolean => /\/thank[-_]you\b/.test(url);
