import { PRIVATE_PARAMETERS } from '@/core/logging/privateParameters';
import { getUrlPathAndQuery } from './linkParts';

/** The customer-account service comes back to the app with a link that carries a one-time secret. */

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

/** The link as it may be noted and shown: a callback without its secret, any other as it is. */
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
