import { readFileSync } from 'node:fs';
import { buildClientSchema, type IntrospectionQuery, isEnumType } from 'graphql';

/** The storefront's published schema. Documents are validated against it. */
export const introspection: IntrospectionQuery = JSON.parse(
  readFileSync(require.resolve('@shopify/hydrogen-react/storefront.schema.json'), 'utf8'),
);

export const schema = buildClientSchema(introspection);

const countryCode = schema.getType('CountryCode');

/** Returns whether the storefront supports a country. */
export const isCountryCode = (code: string): boolean =>
  isEnumType(countryCode) && countryCode.getValue(code) !== undefined;
