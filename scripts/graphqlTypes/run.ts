import { existsSync } from 'node:fs';
import path from 'node:path';
import { type DefinitionNode, extendSchema, parse } from 'graphql';
import { type Api, apis } from './apis';
import { getName, readDefinitions, readDocuments, root } from './readDocuments';
import { createTypedSchema } from './typedSchema';
import { writeTypes } from './writeTypes';

const toFilePath = (module: string) =>
  `${module.replace('@/', 'src/').replace('@framework/', 'framework/')}.ts`;

async function writeApiTypes(api: Api): Promise<void> {
  const { isStorefront = false, shared } = api;
  const files = await readDocuments(api);
  const fragments = readDefinitions(shared?.fragments ?? []);
  const allDefinitions = [...fragments, ...files.flatMap(({ documents }) => documents)];
  const options = {
    schema: isStorefront ? createTypedSchema(allDefinitions) : api.schema,
    schemaTypes: shared?.schema,
    hasMoney: isStorefront,
    omitsFragmentSuffix: shared !== undefined && !isStorefront,
  };
  if (shared) {
    await writeTypes({
      ...options,
      file: toFilePath(shared.schema),
      documents: allDefinitions,
      content: 'schema',
    });
    await writeTypes({ ...options, file: toFilePath(shared.records), documents: fragments });
  }
  const externalFragments = new Map(shared && [[shared.records, fragments]]);
  const isKnown = (node: DefinitionNode) => fragments.some((fragment) => getName(fragment) === getName(node));
  for (const { file, documents, exported } of files) {
    const ownDefinitions = documents.filter((node) => !isKnown(node));
    await writeTypes({ ...options, file, documents: ownDefinitions, exported, externalFragments });
  }
}

/** Writes the types of the shop clients for other apps, unless `offered/` has been deleted. */
async function writeOfferedTypes(): Promise<void> {
  for (const client of ['commerce-datasource', 'commerce-integration']) {
    const folder = `offered/framework/${client}/operations`;
    if (!existsSync(path.join(root, folder))) continue;
    const { legacyCheckoutSchema, typedTexts } = await import(path.join(root, folder, 'definitions'));
    const documents = readDefinitions(typedTexts);
    await writeTypes({
      file: `${folder}/responses.generated.ts`,
      schema: extendSchema(createTypedSchema(documents), parse(legacyCheckoutSchema)),
      documents,
      table: true,
    });
  }
}

/**
 * Generates the types of the services' responses, from their schemas and the app's documents. Run `npm run types` after
 * a change of a document, and commit the results. With `--check` it only compares them.
 */
async function run(): Promise<void> {
  console.log('Reading the documents …');
  for (const api of apis) await writeApiTypes(api);
  await writeOfferedTypes();
}

run().catch((error) => {
  console.error(error);
  process.exitCode = 1;
});
