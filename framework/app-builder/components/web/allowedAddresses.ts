import { isFound } from '@framework/app-builder/dql/patterns';

export type AllowedAddresses = {
  /** The address that is shown first. Without a list, what lies below it is allowed. */
  targetUrl?: string;
  /** Whole addresses; "*" stands for any part of one. */
  domainWhiteList?: readonly string[];
};

const toPattern = (entry: string): RegExp => {
  const parts = entry.split('*').map((part) => part.replace(/[$()+.?[\\\]^{|}]/g, '\\$&'));
  return new RegExp(`^${parts.join('.*')}$`, 's');
};

export function isAllowed(address: string, { domainWhiteList = [], targetUrl }: AllowedAddresses): boolean {
  if (domainWhiteList.length > 0)
    return domainWhiteList.some((entry) => entry !== '' && isFound(address, toPattern(entry)));
  if (!targetUrl) return true;
  const site = targetUrl.replace(/\/$/, '');
  return address === site || address.startsWith(`${site}/`);
}
