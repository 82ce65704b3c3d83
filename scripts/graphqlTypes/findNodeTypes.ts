import { schema } from '@services/storefront/schema';
import { type DefinitionNode, Kind, TypeInfo, visit, visitWithTypeInfo } from 'graphql';

/** Finds the types that the documents expect behind "node" and "nodes", where the schema allows any type. */
export function findNodeTypes(definitions: readonly DefinitionNode[]): Set<string> {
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
