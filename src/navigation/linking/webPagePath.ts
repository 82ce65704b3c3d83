import { content } from '@framework/env/env';

/** Returns the path that opens a web page inside the app. */
export const getWebPagePath = (url: string, title = ''): string =>
  `/external?uri=${encodeURIComponent(url)}&title=${encodeURIComponent(title)}`;

/** Returns whether a URL opens the app, directly or by a short link. */
const isAppLink = (url: string): boolean =>
  url.startsWith('corla://') || url.startsWith(`${content.shortLinkUrl}/`);

/** Returns the path for a URL in the retailer's content: a screen of the app, or a web page inside it. */
export const getContentPath = (url: string, title?: string | null): string =>
  isAppLink(url) ? url : getWebPagePath(url, title ?? '');
