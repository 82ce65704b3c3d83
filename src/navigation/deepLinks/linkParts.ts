import { PRIVATE_PARAMETERS } from '@/core/logging/privateParameters';
import { decodeSegment } from '@/core/utilities/urls';
import { APP_SCHEME, dropLeadingSlashes } from '@/navigation/linking/pathText';

/** The parts of a link. Not parsed by `URL`, since JavaScript engines differ on the host of custom schemes. */
type ParsedLink = { protocol: string; host: string; pathname: string; search: string };

type LinkParts = {
  parsedUrl: ParsedLink;
  path: string;
  pathWithQuery: string;
  queryParams: Record<string, string>;
};

const LINK = /^([a-z][a-z\d+.-]*:)(?:\/\/([^/?#]*))?([^?#]*)(\?[^#]*)?/i;

/** Parses a link. Throws if the string isn't a URL. */
export function getUrlPathAndQuery(link: string): LinkParts {
  const match = LINK.exec(link.trim());
  if (!match) throw new Error('The link is not a URL.');
  const [, protocol = '', host = '', pathname = '', search = ''] = match;
  const isAppLink = protocol.toLowerCase() === 'corla:';
  const path = isAppLink
    ? `/${[host, dropLeadingSlashes(pathname)].filter(Boolean).join('/')}`
    : pathname || '/';
  return {
    parsedUrl: { protocol: protocol.toLowerCase(), host, pathname, search },
    path,
    pathWithQuery: path + search,
    queryParams: Object.fromEntries(new URLSearchParams(search)),
  };
}

/** Returns the internal URL of a path, which the navigator can parse. */
export const toInternalUrl = (path: string): string => APP_SCHEME + dropLeadingSlashes(path);

/**
 * Returns the app path in a web link's "target" parameter, which may be encoded up to three times. Like every link, it
 * loses its fragment.
 */
export const extractTarget = (value?: string): string | undefined =>
  value ? decodeSegment(decodeSegment(value)).replace(/^\/|#.*/g, '') : undefined;

/** Returns whether a link is the customer-account service's callback to the app. It contains a one-time secret. */
export function isCustomerAccountCallbackUrl(link: string): boolean {
  try {
    const { parsedUrl, queryParams } = getUrlPathAndQuery(link);
    return parsedUrl.host === 'callback' && Boolean(queryParams.code && queryParams.state);
  } catch {
    return false;
  }
}

/** Removes the secret from a sign-in's link, so that it can be logged and shown. Returns other links unchanged. */
export function hideAuthorization(link: string): string {
  try {
    const { parsedUrl, path } = getUrlPathAndQuery(link);
    const { protocol, host, pathname, search } = parsedUrl;
    if (host !== 'callback' && path !== '/callback') return link;
    const query = new URLSearchParams(search);
    for (const name of PRIVATE_PARAMETERS) query.delete(name);
    const text = query.toString();
    return `${protocol}//${host}${pathname}${text && `?${text}`}`;
  } catch {
    return link;
  }
}
