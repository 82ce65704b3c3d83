import { introspection, schema } from '@services/storefront/schema';
import {
  buildClientSchema,
  type DefinitionNode,
  type GraphQLSchema,
  type IntrospectionNamedTypeRef,
  type IntrospectionType,
  Kind,
  TypeInfo,
  visit,
  visitWithTypeInfo,
} from 'graphql';

/** Finds the types that the documents expect behind "node" and "nodes", where the schema allows any type. */
function findNodeTypes(definitions: readonly DefinitionNode[]): Set<string> {
  const types = new Set<string>();
  const fragmentTypes = new Map(
    definitions.map((node) =>
      node.kind === Kind.FRAGMENT_DEFINITION ? [node.name.value, node.typeCondition.name.value] : ['', ''],
    ),
  );
  const info = new TypeInfo(schema);
  visit(
    { kind: Kind.DOCUMENT, definitions },
    visitWithTypeInfo(info, {
      SelectionSet: ({ selections }) => {
        if (info.getParentType()?.name !== 'Node') return;
        for (const selection of selections) {
          if (selection.kind === Kind.FIELD) continue;
          const type =
            selection.kind === Kind.FRAGMENT_SPREAD
              ? fragmentTypes.get(selection.name.value)
              : selection.typeCondition?.name.value;
          if (type) types.add(type);
        }
      },
    }),
  );
  return types;
}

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
