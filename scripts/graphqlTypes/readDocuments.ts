import { type DefinitionNode, Kind, type OperationDefinitionNode, parse, visit } from 'graphql';
import { type Api, findApi } from './apis';
import { readDocumentFiles } from './documentFiles';
import type { ShopClientOperations } from './readClientOperations';

type TypedDocuments = {
  file: string;
  documents: readonly DefinitionNode[];
  /** The operations, by the names under which their source is exported. */
  exported: ReadonlyMap<string, OperationDefinitionNode>;
  /** The client whose fragments the documents use. */
  shopClient?: ShopClientOperations;
};

export const getName = (node: DefinitionNode) => ('name' in node && node.name?.value) || '';

/** Reads the definitions of a file. The shop client's fragments lose their prefix, as in their types. */
export function readDefinitions(texts: readonly string[], prefix?: string): DefinitionNode[] {
  const isClientFragment = (name: string) => prefix !== undefined && name.startsWith(prefix);
  const definitions = texts.flatMap((text) => parse(text, { noLocation: true }).definitions);
  // Several documents may contain the same fragment.
  const definitionsByName = new Map(
    definitions
      .filter((node) => getName(node) && !isClientFragment(getName(node)))
      .map((node) => [getName(node), node]),
  );
  return Array.from(definitionsByName.values(), (definition) =>
    visit(definition, {
      FragmentSpread: ({ name, ...spread }) =>
        isClientFragment(name.value)
          ? { ...spread, name: { kind: Kind.NAME, value: name.value.slice(prefix?.length) } }
          : undefined,
    }),
  );
}

const findOperation = (text: string) =>
  parse(text).definitions.find((node) => node.kind === Kind.OPERATION_DEFINITION);

/** Reads the documents for a service; without one, those for the storefront. */
export async function readDocuments(
  shopClients: readonly ShopClientOperations[],
  api?: Api,
): Promise<TypedDocuments[]> {
  const files = await readDocumentFiles();
  return files
    .filter(({ file }) => findApi(file) === api)
    .map(({ file, texts: textsByName }) => {
      const texts = Array.from(textsByName.values());
      const shopClient = shopClients.find(({ prefix }) =>
        texts.some((text) => text.includes(`...${prefix}`)),
      );
      return {
        file: file.replace('.documents.ts', '.generated.ts'),
        documents: readDefinitions(texts, shopClient?.prefix),
        exported: new Map(
          Array.from(textsByName).flatMap(([name, text]) => {
            const operation = findOperation(text);
            return operation ? [[name, operation]] : [];
          }),
        ),
        shopClient,
      };
    });
}
