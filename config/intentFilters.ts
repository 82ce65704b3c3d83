import type { EnvConfig } from '@framework/env/config';

/**
 * The pages of the web sites that the app can show. Short links ("/_t/…") are left to the browser, which counts them
 * and follows their redirect.
 */
const PAGES = [
  { path: '/' },
  // Android sees an empty path in URLs such as https://www.corla.test?utm_source=mail
  { path: '' },
  { pathPrefix: '/products/' },
  { pathPrefix: '/collections' },
  { pathPrefix: '/pages/' },
  { pathPrefix: '/blogs/' },
  { pathPrefix: '/gift_cards' },
  { pathPrefix: '/app/' },
  { pathPattern: '/.*/invoices/.*' },
];

const BROWSABLE = { action: 'VIEW', category: ['BROWSABLE', 'DEFAULT'] };

const unique = <T>(values: readonly T[]): T[] => [...new Set(values)];

/** Returns the URLs of the web sites and the shops of all regions. */
export const listSites = ({ corla, dataSource }: EnvConfig): string[] =>
  unique([
    ...Object.values(corla.baseUrl),
    ...Object.values(dataSource.shopify.shop).map(({ baseUrl }) => baseUrl),
  ]).map((url) => new URL(url).origin);

/** The links that Android opens in the app: those to the web sites, and the callback after a sign-in. */
export function createIntentFilters(env: EnvConfig) {
  const sites = listSites(env).map((url) => new URL(url));
  const callbacks = Object.values(env.dataSource.shopifyCustomerAccount).map(
    ({ oauthRedirectUri }) => new URL(oauthRedirectUri),
  );
  const toScheme = ({ protocol }: URL) => protocol.replace(':', '');
  return [
    {
      ...BROWSABLE,
      autoVerify: true,
      // Android combines each scheme with each host and each path.
      data: [
        ...unique(sites.map(toScheme)).map((scheme) => ({ scheme })),
        ...unique(sites.map(({ hostname }) => hostname)).map((host) => ({ host })),
        ...PAGES,
      ],
    },
    { ...BROWSABLE, data: callbacks.map((address) => ({ scheme: toScheme(address), host: address.host })) },
  ];
}
