import { existsSync, readdirSync } from 'node:fs';
import path from 'node:path';
import { type DefinitionNode, Kind, type OperationDefinitionNode, parse } from 'graphql';
import { type Api, findApi } from './apis';

export const root = path.join(__dirname, '..', '..');

/** Reads the app's GraphQL documents: every string that a module "*.documents.ts" exports, by its name there. */
export async function readDocumentFiles(): Promise<{ file: string; texts: Map<string, string> }[]> {
  const files = ['src', 'offered']
    .filter((folder) => existsSync(path.join(root, folder)))
    .flatMap((folder) =>
      readdirSync(path.join(root, folder), { recursive: true, encoding: 'utf8' }).map((file) =>
        path.join(folder, file),
      ),
    )
    .filter((file) => file.endsWith('.documents.ts'))
    .toSorted();
  return Promise.all(
    files.map(async (file) => {
      const module: Record<string, unknown> = await import(path.join(root, file));
      const names = Object.keys(module).toSorted();
      return {
        file,
        texts: new Map(
          names.flatMap((name) => (typeof module[name] === 'string' ? [[name, module[name]]] : [])),
        ),
      };
    }),
  );
}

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
          const operation = parse(text).definitions.find((node) => node.kind === Kind.OPERATION_DEFINITION);
          return operation ? [[name, operation]] : [];
        }),
      ),
    }));
}
