import type { Ref } from 'react';

/** What a page wants to load: its next page, or an address that belongs to an app. */
export type WebViewRequest = { url: string; mainDocumentURL?: string };

export type WebViewNavigation = { url: string; canGoBack: boolean; loading: boolean };

export type WebViewHandle = { goBack(): void };

export type WebViewProps = {
  address: string;
  userAgent?: string;
  /** Runs in every page before the page's content loads. */
  scriptBeforeContent?: string;
  canPullToRefresh?: boolean;
  /** Shows that the first page is loading. */
  showsLoading?: boolean;
  /** Asked before every load; an address that it refuses is opened nowhere. */
  shouldLoad?: (request: WebViewRequest) => boolean;
  onNavigation?: (navigation: WebViewNavigation) => void;
  /** Receives the texts that a page sends to the app. */
  onMessage?: (text: string) => void;
  onLoadStart?: () => void;
  onLoadEnd?: () => void;
  ref?: Ref<WebViewHandle>;
};
