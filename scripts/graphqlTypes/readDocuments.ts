import { type DefinitionNode, Kind, type OperationDefinitionNode, parse } from 'graphql';
import { type Api, findApi } from './apis';
import { readDocumentFiles } from './documentFiles';

type TypedDocuments = {
  file: string;
  documents: readonly DefinitionNode[];
  /** The operations, by the names under which their source is exported. */
  exported: ReadonlyMap<string, OperationDefinitionNode>;
};

export const getName = (node: DefinitionNode) => ('name' in node && node.name?.value) || '';

/** Reads the definitions of several texts. They may contain the same fragment. */
export function readDefinitions(texts: readonly string[]): DefinitionNode[] {
  const definitions = texts.flatMap((text) => parse(text, { noLocation: true }).definitions);
  return Array.from(new Map(definitions.map((node) => [getName(node), node])).values());
}

const findOperation = (text: string) =>
  parse(text).definitions.find((node) => node.kind === Kind.OPERATION_DEFINITION);

/** Reads the documents for a service. */
export async function readDocuments(api: Api): Promise<TypedDocuments[]> {
  const files = await readDocumentFiles();
  return files
    .filter(({ file }) => findApi(file) === api)
    .map(({ file, texts }) => ({
      file: file.replace('.documents.ts', '.generated.ts'),
      documents: readDefinitions(Array.from(texts.values())),
      exported: new Map(
        Array.from(texts).flatMap(([name, text]) => {
          const operation = findOperation(text);
          return operation ? [[name, operation]] : [];
        }),
      ),
    }));
}
