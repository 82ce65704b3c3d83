import type { WebViewNavigation } from './webView.types';

/** The actions of a page in a web view. */
export type PageActions = {
  /** Follows a link, and returns whether that was allowed. */
  request(url: string): boolean;
  navigate(navigation: WebViewNavigation): void;
  sendMessage(text: string): void;
};

const openPages: PageActions[] = [];

/** Registers a web view as controllable. Returns the function that removes it. */
export function registerWebView(page: PageActions): () => void {
  openPages.push(page);
  return () => void openPages.splice(openPages.indexOf(page), 1);
}

function getPage(): PageActions {
  const page = openPages.at(-1);
  if (!page) throw new Error('No web view is open.');
  return page;
}

/** Controls the latest web view in place of its page, for tests and for the browser's console. */
export const webViewControl: PageActions = {
  request: (url) => getPage().request(url),
  navigate: (navigation) => getPage().navigate(navigation),
  sendMessage: (text) => getPage().sendMessage(text),
};

Object.assign(globalThis, { corlaWebView: webViewControl });
