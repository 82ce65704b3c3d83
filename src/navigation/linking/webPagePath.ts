/** The app's path to a page of the web, which then opens inside the app. */
export const getWebPagePath = (address: string, title = ''): string =>
  `/external?uri=${encodeURIComponent(address)}&title=${encodeURIComponent(title)}`;
