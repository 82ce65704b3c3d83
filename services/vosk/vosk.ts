import { localSettings } from '@config/local';
import { type GraphQLRequest, readGraphQLRequest } from '@services/core/graphql';
import { type Service, type ServiceRequest, sendJson } from '@services/core/service';
import { type Store, stores } from '@services/storefront/store';
import {
  defaultFieldResolver,
  type GraphQLError,
  type GraphQLFieldResolver,
  getOperationAST,
  graphql,
  Kind,
  parse,
} from 'graphql';
import { applyDrawingOutcomes } from './checkouts';
import type { RequestContext } from './context';
import type { Position } from './distance';
import { findMember } from './members';
import { createMutations } from './mutations';
import { createQueries } from './queries';
import { currentSchema } from './schema';
import { createTokenMutations, findCustomerByAccessToken } from './tokens';

const API_PATH = '/api/graphql';
const API_KEY = localSettings(0).VOSK_API_KEY;

/** The back-end omits an amount of zero. */
const fieldResolver: GraphQLFieldResolver<unknown, unknown> = (source, args, context, info) => {
  const value = defaultFieldResolver(source, args, context, info);
  return info.parentType.name === 'Money' && Number(value) === 0 ? null : value;
};

const headerOf = ({ headers }: ServiceRequest, name: string): string => String(headers[name] ?? '');

const isOlder = (version: string, minimum: string) =>
  version.localeCompare(minimum, 'en', { numeric: true }) < 0;

/** Reads the shopper's position from the headers. Without them it is unknown. */
function readPosition(request: ServiceRequest): Position | undefined {
  const [latitude, longitude] = ['latitude', 'longitude'].map((name) => headerOf(request, name));
  return latitude && longitude ? { latitude: Number(latitude), longitude: Number(longitude) } : undefined;
}

/** Finds the shop and the drawings store of a region, by the shop's domain. */
function findStores(domain: string): Record<'shop' | 'drawing', Store> | undefined {
  const shop = stores.find(({ host, kind }) => kind === 'shop' && host === domain.split('.')[0]);
  const drawing = stores.find(({ kind, region }) => kind === 'drawing' && region === shop?.region);
  return shop && drawing && { shop, drawing };
}

/**
 * Returns the language of the region, unless the app requests English. Ignores other values, such as "en-US", because
 * browsers send them by default and phones don't.
 */
const readLanguage = (request: ServiceRequest, { region }: Store) =>
  region === 'JP' && headerOf(request, 'accept-language') !== 'en' ? 'ja' : 'en';

const PUBLIC_MUTATIONS = ['accessTokenCreateV2', 'accessTokenRefresh'];

/**
 * Returns whether a document needs an access token. One that cannot be parsed is refused later, when it is executed.
 */
function needsToken({ query, operationName }: GraphQLRequest): boolean {
  try {
    const { selections } = getOperationAST(parse(query), operationName)?.selectionSet ?? { selections: [] };
    return !selections.every(
      (field) => field.kind === Kind.FIELD && PUBLIC_MUTATIONS.includes(field.name.value),
    );
  } catch {
    return true;
  }
}

const toResponseError = ({ message, path, extensions }: GraphQLError) => ({
  message,
  path,
  code: typeof extensions.code === 'string' ? extensions.code : 'GRAPHQL_ERROR',
});

async function execute(request: GraphQLRequest, rootValue: object) {
  const { data, errors } = await graphql({
    schema: currentSchema,
    source: request.query,
    rootValue,
    variableValues: request.variables,
    operationName: request.operationName,
    fieldResolver,
  });
  const responseErrors = errors?.map(toResponseError);
  // If all fields failed, the back-end returns no data.
  const isEmpty = !data || Object.values(data).every((value) => value === null);
  return responseErrors && isEmpty ? { errors: responseErrors } : { data, errors: responseErrors };
}

/**
 * Fakes the loyalty back-end, which serves all regions. Customers sign in with a token of the shop, and get one of the
 * back-end's own for it.
 */
export const vosk: Service = {
  name: 'vosk',
  hosts: ['vosk'],
  async handle(request, response) {
    const refuse = (status: number, code: string) =>
      sendJson(response, { errors: [{ message: code, code }] }, status);
    const regionStores = findStores(headerOf(request, 'corla-shop-domain'));
    const body = readGraphQLRequest(request.body);
    if (request.url.pathname !== API_PATH) return refuse(404, 'NOT_FOUND');
    if (!regionStores || headerOf(request, 'corla-api-key') !== API_KEY) return refuse(403, 'FORBIDDEN');
    if (!body || !headerOf(request, 'device-id')) return refuse(400, 'BAD_REQUEST');

    const { session } = request;
    const { oldestVersion = '1.0.0', tokenMinutes } = session.values;
    if (isOlder(headerOf(request, 'build-version'), oldestVersion)) {
      response.writeHead(426, { 'content-type': 'text/plain' }).end('Unsupported Version');
      return;
    }
    if (!needsToken(body)) {
      return sendJson(response, await execute(body, createTokenMutations(tokenMinutes)));
    }
    const customer = findCustomerByAccessToken(headerOf(request, 'access-token'));
    if (!customer) return refuse(401, 'UNAUTHORIZED');
    const member = findMember(session, customer);
    applyDrawingOutcomes(session, member);
    const context: RequestContext = {
      session,
      shop: regionStores.shop,
      drawingStore: regionStores.drawing,
      language: readLanguage(request, regionStores.shop),
      member,
      position: readPosition(request),
      origin: request.url.origin,
    };
    sendJson(response, await execute(body, { ...createQueries(context), ...createMutations(context) }));
  },
};
