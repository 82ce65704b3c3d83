/** Nothing to do: a browser tells the page's own title. */
export const tellScreenName = (_name: string): void => {};
