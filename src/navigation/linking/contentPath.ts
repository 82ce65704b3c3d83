import { content } from '@framework/env/env';
import { getWebPagePath } from './webPagePath';

/** Links that lead into the app, at once or by way of a short one. */
const isAppLink = (address: string): boolean =>
  address.startsWith('corla://') || address.startsWith(`${content.shortLinkUrl}/`);

/** The way to an address that the retailer gave: a screen of the app, or a page of the web inside it. */
export const getContentPath = (address: string, title?: string | null): string =>
  isAppLink(address) ? address : getWebPagePath(address, title ?? '');
