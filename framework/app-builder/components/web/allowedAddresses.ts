export type AllowedAddresses = {
  /** The address that is shown first. Without a list, what lies below it is allowed. */
  targetUrl?: string;
  /** Whole addresses; "*" stands for any part of one. */
  domainWhiteList?: readonly string[];
};

/** Whether an address has all that stands between the stars of an entry, in its order and from end to end. */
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

export function isAllowed(address: string, { domainWhiteList = [], targetUrl }: AllowedAddresses): boolean {
  if (domainWhiteList.length > 0) return domainWhiteList.some((entry) => entry && fits(address, entry));
  if (!targetUrl) return true;
  const site = targetUrl.replace(/\/$/, '');
  return address === site || address.startsWith(`${site}/`);
}
