import {
  createDocumentBuilder,
  type DocumentDefinitions,
} from '@framework/storefront-api/documents/documentBuilder';
import { type DefinitionNode, type FragmentDefinitionNode, Kind, parse } from 'graphql';

/**
 * The operations of one of the shop's two clients, without the prefix of its fragments, so that both clients have the
 * same type names.
 */
export type ShopClientOperations = {
  /** The client's folder in `framework/`. */
  frameworkFolder: string;
  prefix: string;
  fragments: readonly FragmentDefinitionNode[];
  operations: readonly DefinitionNode[];
  /** Returns the text of a fragment, with all other fragments that it needs. */
  printFragment(name: string): string;
};

export function readClientOperations(
  frameworkFolder: string,
  documentSet: DocumentDefinitions,
): ShopClientOperations {
  const builder = createDocumentBuilder({ ...documentSet, prefix: '' });
  const parseDefinitions = (text: string) => parse(text, { noLocation: true }).definitions;
  return {
    frameworkFolder,
    prefix: documentSet.prefix,
    fragments: Object.keys(documentSet.fragments).flatMap((name) =>
      parseDefinitions(builder.fragment(name)).flatMap((node) =>
        node.kind === Kind.FRAGMENT_DEFINITION && node.name.value === name ? [node] : [],
      ),
    ),
    operations: Object.keys(documentSet.operations).flatMap((name) =>
      parseDefinitions(builder.operation(name)).filter(({ kind }) => kind === Kind.OPERATION_DEFINITION),
    ),
    printFragment: builder.fragment,
  };
}
