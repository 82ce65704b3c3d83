import { createContext } from 'react';

/** The functions of the app that web pages use. */
export type PageApp = {
  /** Returns the deep link to the app's own screen for a URL, if there is one. */
  findLink(url: string): string | undefined;
  /** Follows a deep link into the app. Never opens a checkout. */
  follow(link: string): void;
  /** Shows an alert that asks whether a page of another site may save a file on the phone. */
  allowsFile(page: string): Promise<boolean>;
};

export const PageAppContext = createContext<PageApp>({
  findLink: () => undefined,
  follow() {},
  allowsFile: async () => false,
});
