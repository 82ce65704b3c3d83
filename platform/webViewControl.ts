import type { WebViewNavigation } from './webView.types';

/** What the page in a web view does. */
export type PageActions = {
  /** Follows a link; tells whether it may. */
  request(url: string): boolean;
  navigate(navigation: WebViewNavigation): void;
  say(text: string): void;
};

const shown: PageActions[] = [];

/** Gives the function that takes the web view away again. */
export function showWebView(page: PageActions): () => void {
  shown.push(page);
  return () => void shown.splice(shown.indexOf(page), 1);
}

function getPage(): PageActions {
  const page = shown.at(-1);
  if (!page) throw new Error('No web view is on show.');
  return page;
}

/** Plays the page in the latest web view, for pages that cannot speak; the page's console has it too. */
export const webViewControl: PageActions = {
  request: (url) => getPage().request(url),
  navigate: (navigation) => getPage().navigate(navigation),
  say: (text) => getPage().say(text),
};

Object.assign(globalThis, { corlaWebView: webViewControl });
