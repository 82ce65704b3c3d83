import { readFileSync } from 'node:fs';
import { buildClientSchema, type IntrospectionQuery, isEnumType } from 'graphql';

/** The platform's own published schema: what it would refuse is refused here. */
const introspection: IntrospectionQuery = JSON.parse(
  readFileSync(require.resolve('@shopify/hydrogen-react/storefront.schema.json'), 'utf8'),
);

export const schema = buildClientSchema(introspection);

const countryCode = schema.getType('CountryCode');

/** The platform leaves out some countries that the world has. */
export const isCountryCode = (code: string): boolean =>
  isEnumType(countryCode) && countryCode.getValue(code) !== undefined;
