import { content } from '@framework/env/env';
import { isOwnUrl } from '@framework/env/isOwnUrl';

/** Returns the URL without query, fragment and trailing slashes, as a prefix to compare. */
function toUrlPrefix(url: string): string {
  if (!URL.canParse(url)) return '';
  const { origin, pathname } = new URL(url);
  return `${origin}${pathname.replace(/\/+$/, '')}/`;
}

/** The retailer's pages that may be hosted by a service, such as its help desk. */
const serviceHostedPrefixes = [...Object.values(content.webPages), content.returnsPages]
  .flatMap((regional) => Object.values(regional))
  .map(toUrlPrefix)
  .filter(Boolean);

const isOwnPage = (pageUrl: string): boolean =>
  isOwnUrl(pageUrl) || serviceHostedPrefixes.some((prefix) => toUrlPrefix(pageUrl).startsWith(prefix));

export type PageRights = {
  /** Whether the page may open screens of the app, and other apps. */
  canOpenLinks: boolean;
  /** Whether downloads start right away, after the shopper agrees, or never. */
  download: 'begins' | 'asks' | 'never';
  /** The title in the screen's header: the one set by the app ("given"), if any, or the site's host. */
  title: 'given' | 'host';
};

/**
 * Returns the rights of a web page in the app. It may load any URL within its own view. A page counts as hidden while
 * another part of the app covers it. Another app in the foreground does not hide it, because payments and sign-ins
 * continue there.
 */
export function getPageRights(pageUrl: string, isVisible: boolean): PageRights {
  const isOwn = isOwnPage(pageUrl);
  const downloadIfVisible = isOwn ? 'begins' : 'asks';
  return {
    canOpenLinks: isVisible,
    download: isVisible ? downloadIfVisible : 'never',
    title: isOwn ? 'given' : 'host',
  };
}
