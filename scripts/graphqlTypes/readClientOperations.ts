import {
  createDocumentBuilder,
  type DocumentDefinitions,
} from '@framework/storefront-api/documents/documentBuilder';
import { type DefinitionNode, type FragmentDefinitionNode, Kind, parse } from 'graphql';

/** A set of operations without the prefix of its fragments, so that both sets have the same type names. */
export type ClientOperations = {
  /** The framework's folder with the set. */
  frameworkFolder: string;
  prefix: string;
  fragments: readonly FragmentDefinitionNode[];
  operations: readonly DefinitionNode[];
  /** Returns the text of a fragment, with all other fragments that it needs. */
  printFragment(name: string): string;
};

export function readOperationSet(
  frameworkFolder: string,
  documentSet: DocumentDefinitions,
): ClientOperations {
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
