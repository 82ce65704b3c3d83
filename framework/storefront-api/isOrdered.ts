/**
 * Whether an address is that of a checkout's last page, which says that the order was placed. Older checkouts end at
 * "thank_you". Other pages of the shop may have such a name, too.
 */
export const isOrdered = (url: string): boolean =>
  /^[^?#]*\/checkouts\/([^?#]+\/)?thank[-_]you\/?([?#]|$)/.test(url);
