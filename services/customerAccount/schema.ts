import { readFileSync } from 'node:fs';
import { buildClientSchema, type IntrospectionQuery } from 'graphql';

/** The platform's own published schema of what signed-in customers may read and change. */
export const introspection: IntrospectionQuery = JSON.parse(
  readFileSync(require.resolve('@shopify/hydrogen-react/customer-account.schema.json'), 'utf8'),
);

export const schema = buildClientSchema(introspection);
