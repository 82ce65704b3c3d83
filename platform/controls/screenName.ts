/** Nothing to do: a browser tells the page's own title. */
export const announceScreenName = (_name: string): void => {};
