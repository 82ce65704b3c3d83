import type { ComponentType, Ref } from 'react';

/** A page's request for a URL: its next page, a file, or a link for another app ("mailto:…"). */
export type WebViewRequest = {
  url: string;
  page: string;
};

export type WebViewNavigation = { url: string; canGoBack: boolean; loading: boolean };

export type WebViewHandle = { goBack(): void };

/** A page's permissions. Each is granted unless it is false. */
type PageRights = {
  /** Lets a video fill the screen. */
  allowFullscreenVideo?: boolean;
  /** Lets the page use local storage, besides its cookies. */
  domStorageEnabled?: boolean;
  javaScriptEnabled?: boolean;
  thirdPartyCookiesEnabled?: boolean;
};

/** Web pages inside the app. They share their cookies, and can't open windows. */
export type WebViewProps = PageRights & {
  url: string;
  /** Sent with the first request only. They are meant for `url`, and not for pages that it links to. */
  headers?: Record<string, string>;
  /** The platform's own by default. */
  userAgent?: string;
  /** Runs in every page before its content loads. */
  scriptBeforeContent?: string;
  /** Runs in every page after it has loaded. */
  scriptAfterLoad?: string;
  /** Starts without any cookies, including those of the app's other web views, and caches no pages. */
  isPrivate?: boolean;
  canPullToRefresh?: boolean;
  /**
   * Whether the page is inside a scroll view. A swipe then scrolls the page first, and the scroll view at the page's
   * end.
   */
  scrollsFirst?: boolean;
  /** Shows a spinner while the first page loads. */
  showsLoading?: boolean;
  /** Decides whether a page may load another URL. Only web URLs ever load. */
  shouldLoad?: (request: WebViewRequest) => boolean;
  /** Decides whether a file may be saved on the phone. None is by default. Frames in browsers save no files. */
  mayDownload?: (request: WebViewRequest) => Promise<boolean>;
  onNavigation?: (navigation: WebViewNavigation) => void;
  /** Receives the texts that a page sends by `ReactNativeWebView.postMessage`. */
  onMessage?: (text: string) => void;
  /** Called with the URL of each page that replaces the previous one. */
  onLoadStart?: (page: string) => void;
  onLoadEnd?: () => void;
  /** Covers a page that failed to load, or has crashed. Browsers don't report this. */
  failure?: ComponentType<{ retry: () => void }>;
  /** The phone's messages when a download starts, and when the app may not save files. */
  downloadTexts?: { begun: string; refused: string };
  /** Lets videos play without a press. */
  playsByItself?: boolean;
  ref?: Ref<WebViewHandle>;
};
