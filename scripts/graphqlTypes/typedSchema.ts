import { readFileSync } from 'node:fs';
import {
  buildClientSchema,
  extendSchema,
  type GraphQLSchema,
  type IntrospectionNamedTypeRef,
  type IntrospectionQuery,
  type IntrospectionType,
  parse,
} from 'graphql';
import { droppedCheckout } from './droppedCheckout';

/** Enumerations whose values the app compares; it hands the others on as the texts they are. */
const COMPARED = ['CartErrorCode', 'MenuItemType', 'ProductCollectionSortKeys', 'ProductSortKeys'];

const introspection: IntrospectionQuery = JSON.parse(
  readFileSync(require.resolve('@shopify/hydrogen-react/storefront.schema.json'), 'utf8'),
);

/**
 * The schema as types are made from it: with the checkout that the platform has dropped, with plain texts, and with
 * only the given types behind "node", which would otherwise list half the schema in every answer.
 */
export function createTypedSchema(nodes: ReadonlySet<string>): GraphQLSchema {
  const isNode = (type: IntrospectionNamedTypeRef) => nodes.has(type.name);
  const simplify = (type: IntrospectionType): IntrospectionType => {
    if (type.kind === 'ENUM' && !COMPARED.includes(type.name) && !type.name.startsWith('__')) {
      return { kind: 'SCALAR', name: type.name };
    }
    if (type.kind === 'OBJECT' && !isNode(type)) {
      return { ...type, interfaces: type.interfaces.filter(({ name }) => name !== 'Node') };
    }
    return type;
  };
  const types = introspection.__schema.types.map(simplify);
  return extendSchema(
    buildClientSchema({ __schema: { ...introspection.__schema, types } }),
    parse(droppedCheckout),
  );
}
