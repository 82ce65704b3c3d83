/** Returns whether the app runs on a page of the developer's own machine. */
export const isLocalPage = (): boolean =>
  typeof location !== 'undefined' && /(?:^|\.)localhost$/.test(location.hostname);
