import { createContext } from 'react';

/** The functions of the app that web pages use. */
export type WebPageActions = {
  /** Returns the deep link to the app's own screen for a URL, if there is one. */
  findAppLink(url: string): string | undefined;
  /** Follows a deep link into the app. Never opens a checkout. */
  openAppLink(link: string): void;
  /** Shows an alert that asks whether a page of another site may save a file on the phone. */
  confirmDownload(pageUrl: string): Promise<boolean>;
};

export const WebPageActionsContext = createContext<WebPageActions>({
  findAppLink: () => undefined,
  openAppLink() {},
  confirmDownload: async () => false,
});
