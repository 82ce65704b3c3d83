import { createContext } from 'react';

/** The app's services for its web pages. */
export type PageApp = {
  /** The link to the app's own screen for a URL, if it has one. */
  findLink(url: string): string | undefined;
  /** Follows a link into the app. It opens no checkout. */
  follow(link: string): void;
  /** Asks the shopper whether the page of another site may save a file on the phone. */
  allowsFile(page: string): Promise<boolean>;
};

export const PageAppContext = createContext<PageApp>({
  findLink: () => undefined,
  follow() {},
  allowsFile: async () => false,
});
