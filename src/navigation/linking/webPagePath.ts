/** Returns the path that opens a web page inside the app. */
export const getWebPagePath = (url: string, title = ''): string =>
  `/external?uri=${encodeURIComponent(url)}&title=${encodeURIComponent(title)}`;
