import type { DocumentBuilder, DocumentSet } from './documentBuilder';

/** All documents of a set by name, such as "ProductDocument" and "ProductFragmentDoc". */
type DocumentsOf<Set extends DocumentSet> = {
  readonly [Name in keyof Set['operations'] & string as `${Capitalize<Name>}Document`]: string;
} & { readonly [Name in keyof Set['fragments'] & string as `${Name}FragmentDoc`]: string };

const operationDocument = (name: string) => `${name.charAt(0).toUpperCase()}${name.slice(1)}Document`;

export function listDocuments<Set extends DocumentSet>(set: Set, builder: DocumentBuilder): DocumentsOf<Set> {
  const documents = {};
  const add = (name: string, get: () => string) =>
    Object.defineProperty(documents, name, { enumerable: true, get });
  for (const name of Object.keys(set.operations)) add(operationDocument(name), () => builder.operation(name));
  for (const name of Object.keys(set.fragments)) add(`${name}FragmentDoc`, () => builder.fragment(name));
  // The loops above use exactly the names of the type.
  return documents as DocumentsOf<Set>;
}
