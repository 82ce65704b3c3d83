import { createFieldResolver, type GraphQLRequest } from '@services/core/graphql';
import { getCurrency } from '@services/seed/prices';
import {
  type DocumentNode,
  type ExecutionResult,
  execute,
  GraphQLError,
  getDirectiveValues,
  getOperationAST,
  parse,
  validate,
} from 'graphql';
import { getMarket } from './localization';
import { collectionNode } from './nodes/collection';
import { metaobjectNode } from './nodes/metaobject';
import { productNode } from './nodes/product';
import { createRoot } from './root';
import { schema } from './schema';
import type { RequestContext } from './scope';

const resolveField = createFieldResolver('storefront');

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
    if (!(error instanceof GraphQLError)) throw error;
    result = { errors: [error] };
  }
  validatedDocuments.set(query, result);
  return result;
}

/** Reads the country and the language of a document. The store's own are the default. */
function readContext(document: DocumentNode, { operationName, variables }: GraphQLRequest) {
  const operation = getOperationAST(document, operationName);
  const directive = schema.getDirective('inContext');
  const values =
    operation && directive ? getDirectiveValues(directive, operation, variables ?? {}) : undefined;
  return { country: values?.country, language: values?.language };
}

export async function executeRequest(
  request: GraphQLRequest,
  base: Pick<RequestContext, 'store' | 'storeUrl' | 'websiteUrl' | 'session' | 'findAccount'>,
): Promise<ExecutionResult> {
  const { document, errors } = validateDocument(request.query);
  if (!document) return { errors };
  const context = readContext(document, request);
  const country = getMarket(base.store, context.country);
  const language = context.language ?? (base.store.region === 'JP' ? 'JA' : 'EN');
  const scope: RequestContext = {
    ...base,
    country,
    currency: getCurrency(country, base.store.currency),
    language: language === 'JA' ? 'ja' : 'en',
    nodes: {
      product: (product) => productNode(scope, product),
      collection: (collection) => collectionNode(scope, collection),
      metaobject: (metaobject) => metaobjectNode(scope, metaobject),
    },
  };
  return execute({
    schema,
    document,
    rootValue: createRoot(scope),
    variableValues: request.variables,
    operationName: request.operationName,
    fieldResolver: resolveField,
  });
}
