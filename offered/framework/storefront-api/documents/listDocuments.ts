import type { DocumentBuilder, DocumentDefinitions } from './documentBuilder';

/** All documents of a package by name, such as "ProductDocument" and "ProductFragmentDoc". */
type DocumentsOf<Definitions extends DocumentDefinitions> = {
  readonly [Name in keyof Definitions['operations'] & string as `${Capitalize<Name>}Document`]: string;
} & { readonly [Name in keyof Definitions['fragments'] & string as `${Name}FragmentDoc`]: string };

const operationDocument = (name: string) => `${name.charAt(0).toUpperCase()}${name.slice(1)}Document`;

export function listDocuments<Definitions extends DocumentDefinitions>(
  definitions: Definitions,
  builder: DocumentBuilder,
): DocumentsOf<Definitions> {
  const documents = {};
  const add = (name: string, get: () => string) =>
    Object.defineProperty(documents, name, { enumerable: true, get });
  for (const name of Object.keys(definitions.operations))
    add(operationDocument(name), () => builder.operation(name));
  for (const name of Object.keys(definitions.fragments))
    add(`${name}FragmentDoc`, () => builder.fragment(name));
  // The loops above use exactly the names of the type.
  return documents as DocumentsOf<Definitions>;
}
