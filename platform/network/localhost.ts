/** Returns whether the app runs on a page of the developer's own machine. */
export const isLocalhost = (): boolean =>
  typeof location !== 'undefined' && /(?:^|\.)localhost$/.test(location.hostname);
