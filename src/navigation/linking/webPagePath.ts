/** The path that opens a web page inside the app. */
export const getWebPagePath = (address: string, title = ''): string =>
  `/external?uri=${encodeURIComponent(address)}&title=${encodeURIComponent(title)}`;
