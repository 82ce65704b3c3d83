import { introspection } from '@services/storefront/schema';
import {
  buildClientSchema,
  type DefinitionNode,
  type GraphQLSchema,
  type IntrospectionNamedTypeRef,
  type IntrospectionType,
} from 'graphql';
import { findNodeTypes } from './findNodeTypes';

/** The enums whose values the app compares. All other enums become strings. */
const ENUMS_TO_KEEP = ['CartErrorCode', 'MenuItemType', 'ProductCollectionSortKeys', 'ProductSortKeys'];

/**
 * Simplifies the storefront's schema before types are generated from it: with strings for most enums, and with only the
 * types behind "node" that the documents expect. Otherwise every response would list half of the schema.
 */
export function createTypedSchema(documents: readonly DefinitionNode[]): GraphQLSchema {
  const nodes = findNodeTypes(documents);
  const isNode = (type: IntrospectionNamedTypeRef) => nodes.has(type.name);
  const simplify = (type: IntrospectionType): IntrospectionType => {
    if (type.kind === 'ENUM' && !ENUMS_TO_KEEP.includes(type.name) && !type.name.startsWith('__')) {
      return { kind: 'SCALAR', name: type.name };
    }
    if (type.kind === 'OBJECT' && !isNode(type)) {
      return { ...type, interfaces: type.interfaces.filter(({ name }) => name !== 'Node') };
    }
    return type;
  };
  const types = introspection.__schema.types.map(simplify);
  return buildClientSchema({ __schema: { ...introspection.__schema, types } });
}
