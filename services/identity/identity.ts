import type { ServerResponse } from 'node:http';
import { REGION_CODES } from '@config/settings';
import {
  type Service,
  type ServiceRequest,
  sendJson,
  sendPage,
  withUnreadBody,
} from '@services/core/service';
import { type Customer, findCustomerById, findOrAddCustomer } from '@services/seed/customers';
import type Provider from 'oidc-provider';
import { loginPage } from './loginPage';
import { createProvider, LOGIN_PATH } from './provider';

const regionsByHost = new Map(REGION_CODES.map((region) => [`shop-${region.toLowerCase()}`, region]));

/** The identity providers by URL. One shop can have several ports, each with its own provider. */
const providers = new Map<string, Provider>();

function getProvider({ host, url }: ServiceRequest): Provider {
  const region = regionsByHost.get(host) ?? 'US';
  const provider = providers.get(url.origin) ?? createProvider(region, url.origin);
  providers.set(url.origin, provider);
  return provider;
}

/** Returns the customer of an access token from any region's identity service. */
export async function findCustomerByToken(accessToken: string): Promise<Customer | undefined> {
  for (const provider of providers.values()) {
    const token = await provider.AccessToken.find(accessToken);
    if (token?.accountId) return findCustomerById(token.accountId);
  }
  return undefined;
}

async function logIn(request: ServiceRequest, response: ServerResponse): Promise<void> {
  const provider = getProvider(request);
  const { params } = await provider.interactionDetails(request.raw, response);
  const { body, headers, method, session, url } = request;
  const email = method === 'POST' ? new URLSearchParams(body).get('email') : session.values.customer;
  if (!email?.includes('@')) {
    const page = loginPage(url.pathname, String(params.login_hint ?? ''), headers['accept-language']);
    return sendPage(response, page);
  }
  const { id } = findOrAddCustomer(email);
  await provider.interactionFinished(request.raw, response, { login: { accountId: id } });
}

/** Allows the login page's cookies in a frame inside the app, where browsers block others. */
function allowFrameCookies(response: ServerResponse): void {
  const setHeader = response.setHeader.bind(response);
  response.setHeader = (name, value) =>
    setHeader(
      name,
      name.toLowerCase() === 'set-cookie' && Array.isArray(value)
        ? value.map((cookie) => cookie.replace('samesite=lax', 'samesite=none; secure; partitioned'))
        : value,
    );
}

/** Fakes the identity service of the customer accounts, which has the same domain as the region's shop. */
export const identity: Service = {
  name: 'identity',
  hosts: [...regionsByHost.keys()],
  paths: ['/.well-known/', '/authentication/'],
  async handle(request, response) {
    const { url } = request;
    if (url.pathname === '/.well-known/customer-account-api') {
      return sendJson(response, { graphql_api: `${url.origin}/account/customer/api/2026-04/graphql` });
    }
    allowFrameCookies(response);
    if (url.pathname.startsWith(LOGIN_PATH)) return logIn(request, response);
    await getProvider(request).callback()(withUnreadBody(request), response);
  },
};
