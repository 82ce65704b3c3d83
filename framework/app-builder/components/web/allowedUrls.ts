/** The URLs that a web view on a page may show. */
export type AllowedUrls = {
  /** The URL that a web view shows first. Without a list, this page and the pages below it are allowed. */
  targetUrl?: string;
  /** The URLs that are allowed, from end to end. "*" stands for any part of a URL. */
  domainWhiteList?: readonly string[];
};

/** Whether a URL has all texts between the stars of an entry, in their order and from end to end. */
function fits(url: string, entry: string): boolean {
  const [start = '', ...parts] = entry.split('*');
  const end = parts.pop();
  if (end === undefined) return url === entry;
  let at = start.length;
  for (const part of parts) {
    const found = url.indexOf(part, at);
    if (found < 0) return false;
    at = found + part.length;
  }
  return url.startsWith(start) && url.slice(at).endsWith(end);
}

/** Brings a URL into the form in which a web view reports it. Entries with stars stay as open as they are. */
export function toReported(url: string): string {
  try {
    const { href } = new URL(url);
    return url.endsWith('*') ? href.replace(/\*\/$/, '*') : href;
  } catch {
    return url;
  }
}

/** A URL without the place within its page, such as "#sizes". */
const pageOf = (url: string) => toReported(url.replace(/#.*/s, ''));

export function isAllowed(url: string, { domainWhiteList = [], targetUrl }: AllowedUrls): boolean {
  const page = pageOf(url);
  if (domainWhiteList.length > 0) return domainWhiteList.some((entry) => entry && fits(page, pageOf(entry)));
  if (!targetUrl) return true;
  const site = pageOf(targetUrl).replace(/\/$/, '');
  return page === site || page.startsWith(`${site}/`);
}
