/** The addresses that a web view on a page may show. */
export type AllowedAddresses = {
  /** The address that a web view shows first. Without a list, this page and the pages below it are allowed. */
  targetUrl?: string;
  /** The addresses that are allowed, from end to end. "*" stands for any part of an address. */
  domainWhiteList?: readonly string[];
};

/** Whether an address has all texts between the stars of an entry, in their order and from end to end. */
function fits(address: string, entry: string): boolean {
  const [start = '', ...parts] = entry.split('*');
  const end = parts.pop();
  if (end === undefined) return address === entry;
  let at = start.length;
  for (const part of parts) {
    const found = address.indexOf(part, at);
    if (found < 0) return false;
    at = found + part.length;
  }
  return address.startsWith(start) && address.slice(at).endsWith(end);
}

/** Brings an address into the form in which a web view reports it. Entries with stars stay as open as they are. */
export function toReported(address: string): string {
  try {
    const { href } = new URL(address);
    return address.endsWith('*') ? href.replace(/\*\/$/, '*') : href;
  } catch {
    return address;
  }
}

/** An address without the place within its page, such as "#sizes". */
const pageOf = (address: string) => toReported(address.replace(/#.*/s, ''));

export function isAllowed(address: string, { domainWhiteList = [], targetUrl }: AllowedAddresses): boolean {
  const page = pageOf(address);
  if (domainWhiteList.length > 0) return domainWhiteList.some((entry) => entry && fits(page, pageOf(entry)));
  if (!targetUrl) return true;
  const site = pageOf(targetUrl).replace(/\/$/, '');
  return page === site || page.startsWith(`${site}/`);
}
