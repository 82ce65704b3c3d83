/** Does nothing: browsers announce the page's title. */
export const announceScreenName = (_name: string): void => {};
