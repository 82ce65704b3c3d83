/*
 * Answers the requests to the hosts of all stores: the card vault, the size chart, the checkout
 * and the GraphQL API. A GraphQL request is validated first, then its country and language are
 * settled, and then it runs on a root object made for that context. The checkout and the API get
 * the same view of the store, with the changes of the session, so a product withdrawn by a test is
 * missing from both.
 */
import { randomUUID } from 'node:crypto';
import { localSettings } from '@config/local';
import { isObject } from '@framework/guards/isObject';
import { type GraphQLRequest, readGraphQLRequest } from '@services/core/graphql';
import { type Service, sendJson } from '@services/core/service';
import { getCurrency } from '@services/seed/prices';
import {
  type DocumentNode,
  defaultFieldResolver,
  type ExecutionResult,
  execute as executeDocument,
  GraphQLError,
  type GraphQLFieldResolver,
  getDirectiveValues,
  getOperationAST,
  parse,
  validate,
} from 'graphql';
import { checkoutPaths, serveCheckout } from './checkout/checkout';
import type { RequestContext } from './context';
import { getMarket } from './localization';
import { createRoot } from './root';
import { schema } from './schema';
import { SIZE_CHART_PATH } from './sizeChart';
import { getStoreForSession, type Store, stores } from './store';

const API_PATH = '/api/2026-04/graphql.json';
/** The path of the vault that stores payment cards and returns ids for them. */
const VAULT_PATH = '/sessions';
/**
 * In lower case, as Node.js gives the names of incoming headers.
 */
const TOKEN_HEADER = 'x-shopify-storefront-access-token';

const settings = localSettings(0);

/**
 * The shop in Japan, for example, has its token in SHOP_TOKEN_JP.
 */
const getToken = ({ kind, region }: Store) =>
  settings[`${kind === 'shop' ? 'SHOP' : 'DRAWING'}_TOKEN_${region}`];

/** The host of the web site that belongs to a store. */
const getWebsite = ({ region }: Store) => `www-${region === 'CA' ? 'us' : region.toLowerCase()}`;

/**
 * Throws for a field that the local records don't have yet. Otherwise it would be null, as if the shop had no value.
 * Refused mutations return only their errors.
 */
const fieldResolver: GraphQLFieldResolver<unknown, unknown> = (source, args, context, info) => {
  const { fieldName, parentType } = info;
  // Only a missing key counts. A record that has the key with null or undefined gives a normal
  // null.
  if (isObject(source) && !(fieldName in source) && !parentType.name.endsWith('Payload'))
    throw new GraphQLError(
      `The local shop has no ${parentType.name}.${fieldName} yet. Add it in services/storefront/nodes/.`,
    );
  return defaultFieldResolver(source, args, context, info);
};

/**
 * The document is there only if it has no errors.
 */
type ValidatedDocument = { document?: DocumentNode; errors: readonly GraphQLError[] };

/** Caches validated documents, because the app always sends the same few. */
const validatedDocuments = new Map<string, ValidatedDocument>();

function validateDocument(query: string): ValidatedDocument {
  const cached = validatedDocuments.get(query);
  if (cached) return cached;
  let result: ValidatedDocument;
  try {
    const document = parse(query);
    const errors = validate(schema, document);
    result = errors.length ? { errors } : { document, errors };
  } catch (error) {
    // A syntax error is an answer for the client. Anything else is a failure of the program and is
    // passed on.
    if (!(error instanceof GraphQLError)) throw error;
    result = { errors: [error] };
  }
  // Invalid documents are stored too. The key is the text of the query without its variables, so
  // different variables share one entry.
  validatedDocuments.set(query, result);
  return result;
}

/** Reads the country and the language of a document. The store's own are the default. */
function readContext(document: DocumentNode, { operationName, variables }: GraphQLRequest) {
  // If a document has several operations and no name is given, there is no operation here. The
  // defaults then apply, and the execution reports the error.
  const operation = getOperationAST(document, operationName);
  const directive = schema.getDirective('inContext');
  const values =
    operation && directive ? getDirectiveValues(directive, operation, variables ?? {}) : undefined;
  return { country: values?.country, language: values?.language };
}

async function execute(
  request: GraphQLRequest,
  base: Omit<RequestContext, 'country' | 'currency' | 'language'>,
): Promise<ExecutionResult> {
  const { document, errors } = validateDocument(request.query);
  if (!document) return { errors };
  const requested = readContext(document, request);
  const country = getMarket(base.store, requested.country);
  // Only the Japanese store defaults to Japanese. Any requested language other than JA, such as
  // FR, ends up as English below.
  const language = requested.language ?? (base.store.region === 'JP' ? 'JA' : 'EN');
  const context: RequestContext = {
    ...base,
    country,
    currency: getCurrency(country, base.store.currency),
    language: language === 'JA' ? 'ja' : 'en',
  };
  return executeDocument({
    schema,
    document,
    rootValue: createRoot(context),
    variableValues: request.variables,
    operationName: request.operationName,
    fieldResolver,
  });
}

/** Fakes the storefront API, with a shop and a drawings store for each region. */
export const storefront: Service = {
  name: 'storefront',
  hosts: stores.map(({ host }) => host),
  paths: ['/api/', VAULT_PATH, SIZE_CHART_PATH, ...checkoutPaths],
  async handle(serviceRequest, response) {
    const { method, host, url, headers, body, session } = serviceRequest;
    const store = stores.find((candidate) => candidate.host === host);
    // This comes before the check of the store, so the vault needs neither a known store nor a
    // token.
    if (url.pathname === VAULT_PATH && method === 'POST') {
      return sendJson(response, { id: `vault-${randomUUID()}` });
    }
    if (!store) return sendJson(response, { errors: 'Not Found' }, 404);
    if (url.pathname.startsWith(SIZE_CHART_PATH)) {
      // Only the host changes, and the path and the query stay: shop-jp leads to www-jp, and
      // shop-ca to www-us.
      response.writeHead(301, { location: url.href.replace(host, getWebsite(store)) }).end();
      return;
    }
    // This is a copy for the session. The shared list of stores stays as it is.
    const context = { store: getStoreForSession(session, store), session };
    // A browser opens the checkout pages without the API's token, so they must come before the
    // check of the token.
    if (checkoutPaths.some((path) => url.pathname.startsWith(path))) {
      return serveCheckout(serviceRequest, context, response);
    }
    if (url.pathname !== API_PATH || method !== 'POST')
      return sendJson(response, { errors: 'Not Found' }, 404);
    if (headers[TOKEN_HEADER] !== getToken(store)) {
      return sendJson(response, { errors: [{ message: '', extensions: { code: 'UNAUTHORIZED' } }] }, 401);
    }
    const request = readGraphQLRequest(body);
    if (!request) return sendJson(response, { errors: [{ message: 'No query in the request body.' }] }, 400);
    const result = await execute(request, {
      ...context,
      storeUrl: url.origin,
      websiteUrl: url.origin.replace(host, getWebsite(store)),
    });
    sendJson(response, result);
  },
};
