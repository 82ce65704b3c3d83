import type { ComponentType, Ref } from 'react';

/** A page's request for a URL: its next page, a file, or a link for another app ("mailto:…"). */
export type WebViewRequest = {
  url: string;
  page: string;
};

export type WebViewNavigation = { url: string; canGoBack: boolean; loading: boolean };

export type WebViewHandle = { goBack(): void };

/** A page's permissions. Each is granted unless it is false. */
type PagePermissions = {
  /** Lets a video fill the screen. */
  allowFullscreenVideo?: boolean;
  /** Lets the page use local storage, besides its cookies. */
  domStorageEnabled?: boolean;
  javaScriptEnabled?: boolean;
  thirdPartyCookiesEnabled?: boolean;
};

/** Web pages inside the app. They share their cookies, and can't open windows. */
export type WebViewProps = PagePermissions & {
  url: string;
  /** Sent with the first request only. They are meant for `url`, and not for pages that it links to. */
  headers?: Record<string, string>;
  /** Defaults to the platform's. */
  userAgent?: string;
  /** Runs in every page before its content loads. */
  scriptBeforeContent?: string;
  /** Runs in every page after it has loaded. */
  scriptAfterLoad?: string;
  /** Starts without any cookies, including those of the app's other web views, and caches no pages. */
  isPrivate?: boolean;
  canPullToRefresh?: boolean;
  /** Whether the page is inside a scroll view, which then scrolls only from the page's end. */
  isInScrollView?: boolean;
  /** Shows a spinner while the first page loads. */
  showsLoading?: boolean;
  /** Decides whether a page may load another URL. Only web URLs ever load. */
  shouldLoad?: (request: WebViewRequest) => boolean;
  /** Decides whether a page may download a file. By default, it may not. Browsers never download files from frames. */
  shouldDownload?: (request: WebViewRequest) => Promise<boolean>;
  onNavigation?: (navigation: WebViewNavigation) => void;
  /** Receives the messages that a page sends with `ReactNativeWebView.postMessage`. */
  onMessage?: (text: string) => void;
  /** Called with the URL of each page that replaces the previous one. */
  onLoadStart?: (page: string) => void;
  onLoadEnd?: () => void;
  /** Covers a page that failed to load, or has crashed. Browsers don't report this. */
  failure?: ComponentType<{ retry: () => void }>;
  /** Shown by the phone when a download starts, and when the app lacks the permission to save files. */
  downloadMessages?: { started: string; denied: string };
  /** Lets videos start without a press. */
  autoplay?: boolean;
  ref?: Ref<WebViewHandle>;
};
