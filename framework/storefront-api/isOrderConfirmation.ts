/**
 * Returns whether a URL is that of a checkout's confirmation page. Older checkouts end at "thank_you". Other pages of
 * the shop may have a similar name.
 */
export const isOrderConfirmation = (url: string): boolean =>
  /^[^?#]*\/checkouts\/([^?#]+\/)?thank[-_]you\/?([?#]|$)/.test(url);
