import { content } from '@framework/env/env';
import { getWebPagePath } from './webPagePath';

/** Whether an address leads into the app, directly or by a short link. */
const isAppLink = (address: string): boolean =>
  address.startsWith('corla://') || address.startsWith(`${content.shortLinkUrl}/`);

/** The path for an address in the retailer's content: a screen of the app, or a web page inside it. */
export const getContentPath = (address: string, title?: string | null): string =>
  isAppLink(address) ? address : getWebPagePath(address, title ?? '');
