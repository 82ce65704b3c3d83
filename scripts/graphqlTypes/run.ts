import { definitions as dataSource } from '@framework/commerce-datasource/operations/definitions';
import { definitions as integration } from '@framework/commerce-integration/operations/definitions';
import type { DefinitionNode } from 'graphql';
import { type Api, apis } from './apis';
import { findNodeTypes } from './findNodeTypes';
import { readClientOperations, type ShopClientOperations } from './readClientOperations';
import { getName, readDefinitions, readDocuments } from './readDocuments';
import { createTypedSchema } from './typedSchema';
import { writeOfferedTypes } from './writeOfferedTypes';
import { writeTypes } from './writeTypes';

const SHARED = '@framework/storefront-api/fragments.generated';
const STOREFRONT = { schemaTypes: '@framework/storefront-api/schema.generated', hasMoney: true };

async function writeStorefrontTypes(): Promise<void> {
  const shopClients = [
    readClientOperations('commerce-datasource', dataSource),
    readClientOperations('commerce-integration', integration),
  ] as const;
  const [a, b] = shopClients;
  const isShared = (name: string) => a.printFragment(name) === b.printFragment(name);
  const getOwnFragments = (shopClient: ShopClientOperations) =>
    shopClient.fragments.filter((node) => !isShared(node.name.value));
  const shared = a.fragments.filter((node) => isShared(node.name.value));
  const getFragmentModules = (shopClient?: ShopClientOperations) => {
    const modules = new Map([[SHARED, shared]]);
    if (shopClient)
      modules.set(
        `@framework/${shopClient.frameworkFolder}/operations/responses.generated`,
        getOwnFragments(shopClient),
      );
    return modules;
  };
  const files = await readDocuments(shopClients);

  const allDefinitions = [
    ...shopClients.flatMap((shopClient) => [...shopClient.fragments, ...shopClient.operations]),
    ...files.flatMap((file) => file.documents),
  ];
  const schema = createTypedSchema(findNodeTypes(allDefinitions));

  await writeTypes({
    ...STOREFRONT,
    file: 'framework/storefront-api/schema.generated.ts',
    schema,
    documents: allDefinitions,
    content: 'schema',
  });
  await writeTypes({
    ...STOREFRONT,
    file: 'framework/storefront-api/fragments.generated.ts',
    schema,
    documents: shared,
  });
  for (const shopClient of shopClients) {
    await writeTypes({
      ...STOREFRONT,
      file: `framework/${shopClient.frameworkFolder}/operations/responses.generated.ts`,
      schema,
      documents: [...getOwnFragments(shopClient), ...shopClient.operations],
      externalFragments: new Map([[SHARED, shared]]),
      reexported: SHARED,
      table: true,
    });
    await writeOfferedTypes(shopClient, getFragmentModules(shopClient));
  }
  for (const { file, documents, exported, shopClient } of files) {
    const externalFragments = getFragmentModules(shopClient);
    await writeTypes({ ...STOREFRONT, file, schema, documents, exported, externalFragments });
  }
}

const toFilePath = (module: string) => `${module.replace('@/', 'src/')}.ts`;

async function writeApiTypes(api: Api): Promise<void> {
  const { schema, shared } = api;
  const files = await readDocuments([], api);
  const fragments = readDefinitions(shared?.fragments ?? []);
  const options = { schema, schemaTypes: shared?.schema, omitsFragmentSuffix: shared !== undefined };
  if (shared) {
    const allDefinitions = [...fragments, ...files.flatMap(({ documents }) => documents)];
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

/**
 * Generates the types of the services' responses, from their schemas and the app's documents. Run `npm run types` after
 * a change of a document, and commit the results. With `--check` it only compares them.
 */
async function run(): Promise<void> {
  console.log('Reading the documents …');
  await writeStorefrontTypes();
  for (const api of apis) await writeApiTypes(api);
}

run().catch((error) => {
  console.error(error);
  process.exitCode = 1;
});
