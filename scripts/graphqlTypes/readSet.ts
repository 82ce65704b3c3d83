import { createDocumentKit, type DocumentSet } from '@framework/storefront-api/documents/documentKit';
import { type DefinitionNode, type FragmentDefinitionNode, Kind, parse } from 'graphql';

/** An operation set as if its fragments had no prefix, so that types are named alike in both. */
export type TypedSet = {
  /** The framework's folder that holds it. */
  home: string;
  prefix: string;
  fragments: readonly FragmentDefinitionNode[];
  operations: readonly DefinitionNode[];
  /** A fragment's text with all that it spreads. */
  complete(name: string): string;
};

export function readSet(home: string, set: DocumentSet): TypedSet {
  const kit = createDocumentKit({ ...set, prefix: '' });
  const definitionsOf = (text: string) => parse(text, { noLocation: true }).definitions;
  return {
    home,
    prefix: set.prefix,
    fragments: Object.keys(set.fragments).flatMap((name) =>
      definitionsOf(kit.fragment(name)).flatMap((node) =>
        node.kind === Kind.FRAGMENT_DEFINITION && node.name.value === name ? [node] : [],
      ),
    ),
    operations: Object.keys(set.operations).flatMap((name) =>
      definitionsOf(kit.operation(name)).filter(({ kind }) => kind === Kind.OPERATION_DEFINITION),
    ),
    complete: kit.fragment,
  };
}
