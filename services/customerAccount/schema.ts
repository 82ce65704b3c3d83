import { readFileSync } from 'node:fs';
import { buildClientSchema, type IntrospectionQuery } from 'graphql';

/** The published schema of the API for signed-in customers. */
export const introspection: IntrospectionQuery = JSON.parse(
  readFileSync(require.resolve('@shopify/hydrogen-react/customer-account.schema.json'), 'utf8'),
);

export const schema = buildClientSchema(introspection);
