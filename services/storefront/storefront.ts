import { randomUUID } from 'node:crypto';
import { localSettings } from '@config/local';
import { findAccount } from '@services/accounts/accounts';
import { readGraphQLRequest } from '@services/core/graphql';
import { type Service, sendJson } from '@services/core/service';
import { getSessionId } from '@services/core/testSessions';
import type { Customer } from '@services/seed/customers';
import { checkoutPaths, serveCheckout } from './checkout/checkout';
import { findAccountByToken } from './customers/tokens';
import { executeRequest } from './execute';
import { SIZE_CHART_PATH } from './sizeChart';
import { getStoreForSession, type Store, stores } from './store';

const API_PATH = '/api/2026-04/graphql.json';
/** The path of the vault that stores payment cards and returns ids for them. */
const VAULT_PATH = '/sessions';
const TOKEN_HEADER = 'x-shopify-storefront-access-token';

const settings = localSettings(0);

const getToken = ({ kind, region }: Store) =>
  settings[`${kind === 'shop' ? 'SHOP' : 'DRAWING'}_TOKEN_${region}`];

/** The host of the web site that belongs to a store. */
const getWebsite = ({ region }: Store) => `www-${region === 'CA' ? 'us' : region.toLowerCase()}`;

/**
 * Fakes the storefront API, with a shop and a drawings store for each region. It accepts its own customer tokens and
 * those of the identity service.
 */
export function createStorefront(
  findCustomer: (accessToken: string) => Promise<Customer | undefined>,
): Service {
  return {
    name: 'storefront',
    hosts: stores.map(({ host }) => host),
    paths: ['/api/', VAULT_PATH, SIZE_CHART_PATH, ...checkoutPaths],
    async handle(serviceRequest, response) {
      const { method, host, url, headers, body } = serviceRequest;
      const store = stores.find((candidate) => candidate.host === host);
      const session = getSessionId(headers);
      const findBuyer = async (accessToken: string) => {
        const account = findAccountByToken(session, accessToken);
        if (account) return account;
        const customer = await findCustomer(accessToken);
        return customer && findAccount(session, customer);
      };
      if (url.pathname === VAULT_PATH && method === 'POST') {
        return sendJson(response, { id: `vault-${randomUUID()}` });
      }
      if (store && checkoutPaths.some((path) => url.pathname.startsWith(path))) {
        const scope = { store: getStoreForSession(session, store), findAccount: findBuyer };
        return serveCheckout(serviceRequest, scope, response);
      }
      if (store && url.pathname.startsWith(SIZE_CHART_PATH)) {
        response.writeHead(301, { location: url.href.replace(host, getWebsite(store)) }).end();
        return;
      }
      if (!store || url.pathname !== API_PATH || method !== 'POST')
        return sendJson(response, { errors: 'Not Found' }, 404);
      if (headers[TOKEN_HEADER] !== getToken(store)) {
        return sendJson(response, { errors: [{ message: '', extensions: { code: 'UNAUTHORIZED' } }] }, 401);
      }
      const request = readGraphQLRequest(body);
      if (!request)
        return sendJson(response, { errors: [{ message: 'No query in the request body.' }] }, 400);
      const result = await executeRequest(request, {
        store: getStoreForSession(session, store),
        storeUrl: url.origin,
        websiteUrl: url.origin.replace(host, getWebsite(store)),
        session,
        findAccount: findBuyer,
      });
      sendJson(response, result);
    },
  };
}
