import { type DefinitionNode, Kind, parse, visit } from 'graphql';
import { type Api, findApi } from './apis';
import { readDocumentFiles } from './documentFiles';
import type { TypedSet } from './readSet';

type TypedDocuments = {
  /** Where their types go. */
  file: string;
  documents: readonly DefinitionNode[];
  /** The operation set whose fragments they spread. */
  set?: TypedSet;
};

export const nameOf = (node: DefinitionNode) => ('name' in node && node.name?.value) || '';

/** The definitions of a file's own, with the fragments of the operation set under the names that their types have. */
export function readOwn(texts: readonly string[], prefix?: string): DefinitionNode[] {
  const isOfSet = (name: string) => prefix !== undefined && name.startsWith(prefix);
  const definitions = texts.flatMap((text) => parse(text, { noLocation: true }).definitions);
  // A fragment may come with several documents.
  const own = new Map(
    definitions.filter((node) => nameOf(node) && !isOfSet(nameOf(node))).map((node) => [nameOf(node), node]),
  );
  return Array.from(own.values(), (definition) =>
    visit(definition, {
      FragmentSpread: ({ name, ...spread }) =>
        isOfSet(name.value)
          ? { ...spread, name: { kind: Kind.NAME, value: name.value.slice(prefix?.length) } }
          : undefined,
    }),
  );
}

/** The documents written for one service; without one, those for the storefront. */
export async function readDocuments(sets: readonly TypedSet[], api?: Api): Promise<TypedDocuments[]> {
  const files = await readDocumentFiles();
  return files
    .filter(({ file }) => findApi(file) === api)
    .map(({ file, texts }) => {
      const set = sets.find(({ prefix }) => texts.some((text) => text.includes(`...${prefix}`)));
      return {
        file: file.replace('.documents.ts', '.generated.ts'),
        documents: readOwn(texts, set?.prefix),
        set,
      };
    });
}
