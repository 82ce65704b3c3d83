import { PRIVATE_PARAMETERS } from '@/core/logging/privateParameters';
import { getUrlPathAndQuery } from './linkParts';

/** Recognises the links with which the customer-account service returns to the app. They carry a one-time secret. */

const isCallbackLink = ({ parsedUrl, path }: ReturnType<typeof getUrlPathAndQuery>): boolean =>
  parsedUrl.host === 'callback' || path === '/callback';

export function isCustomerAccountCallbackUrl(link: string): boolean {
  try {
    const { parsedUrl, queryParams } = getUrlPathAndQuery(link);
    return parsedUrl.host === 'callback' && Boolean(queryParams.code && queryParams.state);
  } catch {
    return false;
  }
}

/** Removes the secret from a sign-in's link, so that it can be logged and shown. Other links stay as they are. */
export function hideAuthorization(link: string): string {
  try {
    const parts = getUrlPathAndQuery(link);
    if (!isCallbackLink(parts)) return link;
    const { protocol, host, pathname, search } = parts.parsedUrl;
    const query = new URLSearchParams(search);
    for (const name of PRIVATE_PARAMETERS) query.delete(name);
    const text = query.toString();
    return `${protocol}//${host}${pathname}${text && `?${text}`}`;
  } catch {
    return link;
  }
}
