import type { ComponentType, Ref } from 'react';

/** A page's request for a URL: its next page, a file, or one for an app ("mailto:…"). */
export type WebViewRequest = {
  url: string;
  /** The URL of the requesting page. */
  page: string;
};

export type WebViewNavigation = { url: string; canGoBack: boolean; loading: boolean };

export type WebViewHandle = { goBack(): void };

/** A page's permissions. Each is granted unless it is false. */
type PageRights = {
  /** Lets a video fill the screen. */
  allowFullscreenVideo?: boolean;
  /** Lets the page keep data besides its cookies. */
  domStorageEnabled?: boolean;
  javaScriptEnabled?: boolean;
  thirdPartyCookiesEnabled?: boolean;
};

/** Web pages inside the app. They share their cookies, and can't open windows. */
export type WebViewProps = PageRights & {
  url: string;
  /** Sent with the first request only. They are meant for `url`, and not for pages that it links to. */
  headers?: Record<string, string>;
  /** The user agent; without it, the platform's own. */
  userAgent?: string;
  /** Runs in every page before the page's content loads. */
  scriptBeforeContent?: string;
  /** Runs in every page that has loaded. */
  scriptAfterLoad?: string;
  /** Starts without any cookies, also without those of the app's other web views, and stores no pages. */
  isPrivate?: boolean;
  canPullToRefresh?: boolean;
  /** Whether the page is inside a scroll view. A finger then scrolls the page, and the rest after that. */
  scrollsFirst?: boolean;
  /** Shows a spinner while the first page loads. */
  showsLoading?: boolean;
  /** Decides whether a page may load another URL. Only web URLs ever load. */
  shouldLoad?: (request: WebViewRequest) => boolean;
  /** Decides whether a file may be saved on the phone. Without it, none is. A browser's frames save no files. */
  mayDownload?: (request: WebViewRequest) => Promise<boolean>;
  onNavigation?: (navigation: WebViewNavigation) => void;
  /** Receives the texts that a page sends by `ReactNativeWebView.postMessage`. */
  onMessage?: (text: string) => void;
  /** Called with the URL of each page that replaces the one before. */
  onLoadStart?: (page: string) => void;
  onLoadEnd?: () => void;
  /** Covers a page that can't be loaded, or has crashed. Browsers don't report this. */
  failure?: ComponentType<{ retry: () => void }>;
  /** A phone's messages as a page's file begins to load, and if the shopper has not allowed the app to keep files. */
  downloadTexts?: { begun: string; refused: string };
  /** Lets videos start without a press. */
  playsByItself?: boolean;
  ref?: Ref<WebViewHandle>;
};
