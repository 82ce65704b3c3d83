/** The URLs that a web view on a page may show. */
export type AllowedUrls = {
  /** The first URL of the web view. Without a list, this page and the pages below it are allowed. */
  targetUrl?: string;
  /** Patterns for whole URLs. "*" matches any part of a URL. */
  domainWhiteList?: readonly string[];
};

/** Returns whether a whole URL matches a pattern with "*". */
function matchesWildcard(url: string, pattern: string): boolean {
  const [start = '', ...segments] = pattern.split('*');
  const end = segments.pop();
  if (end === undefined) return url === pattern;
  let position = start.length;
  for (const segment of segments) {
    const index = url.indexOf(segment, position);
    if (index < 0) return false;
    position = index + segment.length;
  }
  return url.startsWith(start) && url.slice(position).endsWith(end);
}

/** Normalizes a URL to the form in which a web view reports it. A trailing "*" keeps its meaning. */
export function normalizeUrl(url: string): string {
  try {
    const { href } = new URL(url);
    return url.endsWith('*') ? href.replace(/\*\/$/, '*') : href;
  } catch {
    return url;
  }
}

/** Removes the fragment of a URL, such as "#sizes". */
const getPageUrl = (url: string) => normalizeUrl(url.replace(/#.*/s, ''));

export function isUrlAllowed(url: string, { domainWhiteList = [], targetUrl }: AllowedUrls): boolean {
  const page = getPageUrl(url);
  if (domainWhiteList.length > 0)
    return domainWhiteList.some((pattern) => pattern && matchesWildcard(page, getPageUrl(pattern)));
  if (!targetUrl) return true;
  const site = getPageUrl(targetUrl).replace(/\/$/, '');
  return page === site || page.startsWith(`${site}/`);
}
