import type { Ref } from 'react';

/** What a page wants to load: its next page, or an address that belongs to an app ("mailto:…"). */
export type WebViewRequest = { url: string };

export type WebViewNavigation = { url: string; canGoBack: boolean; loading: boolean };

export type WebViewHandle = { goBack(): void };

/** Pages of the web within the app. They share their cookies, and open no windows of their own. */
export type WebViewProps = {
  address: string;
  /** Sent with the first request only: they are meant for `address`, not for where its page leads. */
  headers?: Record<string, string>;
  /** The platform's own when there is none. */
  userAgent?: string;
  /** Runs in every page before the page's content loads. */
  scriptBeforeContent?: string;
  /** Runs in every page that has loaded. */
  scriptAfterLoad?: string;
  /** Begins without the cookies of earlier visits, those of the app's other pages included, and keeps no pages. */
  isPrivate?: boolean;
  canPullToRefresh?: boolean;
  /** Shows that the first page is loading. */
  showsLoading?: boolean;
  /**
   * Asked before a page loads another address; what it refuses is opened nowhere. Of the rest, web addresses load
   * here, and the others are opened by the app that they belong to.
   */
  shouldLoad?: (request: WebViewRequest) => boolean;
  onNavigation?: (navigation: WebViewNavigation) => void;
  /** Receives the texts that a page sends by `ReactNativeWebView.postMessage`. */
  onMessage?: (text: string) => void;
  onLoadStart?: () => void;
  onLoadEnd?: () => void;
  /** The page can't be had. A browser doesn't tell. */
  onFail?: () => void;
  /** Lets films begin without a press. */
  playsByItself?: boolean;
  ref?: Ref<WebViewHandle>;
};
