import type { DocumentKit, DocumentSet } from './documentKit';

/** Every document of a set by its name, as in "ProductDocument" and "ProductFragmentDoc". */
type DocumentsOf<Set extends DocumentSet> = {
  readonly [Name in keyof Set['operations'] & string as `${Capitalize<Name>}Document`]: string;
} & { readonly [Name in keyof Set['fragments'] & string as `${Name}FragmentDoc`]: string };

const operationDocument = (name: string) => `${name.charAt(0).toUpperCase()}${name.slice(1)}Document`;

export function listDocuments<Set extends DocumentSet>(set: Set, kit: DocumentKit): DocumentsOf<Set> {
  const documents = {};
  const add = (name: string, get: () => string) =>
    Object.defineProperty(documents, name, { enumerable: true, get });
  for (const name of Object.keys(set.operations)) add(operationDocument(name), () => kit.operation(name));
  for (const name of Object.keys(set.fragments)) add(`${name}FragmentDoc`, () => kit.fragment(name));
  // The loops above name them as the type does.
  return documents as DocumentsOf<Set>;
}
