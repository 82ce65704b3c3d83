import type { ComponentType, Ref } from 'react';

/** A page's request for an address: its next page, a file, or one for an app ("mailto:…"). */
export type WebViewRequest = {
  url: string;
  /** The address of the page that asks. */
  page: string;
};

export type WebViewNavigation = { url: string; canGoBack: boolean; loading: boolean };

export type WebViewHandle = { goBack(): void };

/** A page's rights. Each is given unless it is false. */
type PageRights = {
  /** Lets a film fill the screen. */
  allowFullscreenVideo?: boolean;
  /** Lets the page keep data besides its cookies. */
  domStorageEnabled?: boolean;
  javaScriptEnabled?: boolean;
  thirdPartyCookiesEnabled?: boolean;
};

/** Web pages inside the app. They share their cookies, and can't open windows. */
export type WebViewProps = PageRights & {
  address: string;
  /** Sent with the first request only. They are meant for `address`, and not for pages that it links to. */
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
  /** Whether the page lies in something that scrolls, too. A finger then scrolls the page, and the rest after that. */
  scrollsFirst?: boolean;
  /** Shows a spinner while the first page loads. */
  showsLoading?: boolean;
  /** Decides whether a page may load another address. Only web addresses ever load. */
  shouldLoad?: (request: WebViewRequest) => boolean;
  /** Decides whether a file may be saved on the phone. Without it, none is. A browser's frames save no files. */
  mayDownload?: (request: WebViewRequest) => Promise<boolean>;
  onNavigation?: (navigation: WebViewNavigation) => void;
  /** Receives the texts that a page sends by `ReactNativeWebView.postMessage`. */
  onMessage?: (text: string) => void;
  /** Told the address of each page that takes the place of the one before. */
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
