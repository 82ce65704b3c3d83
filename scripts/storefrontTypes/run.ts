import { definitions as dataSource } from '@framework/commerce-datasource/operations/definitions';
import { definitions as integration } from '@framework/commerce-integration/operations/definitions';
import { createTypedSchema } from '@services/storefront/typedSchema';
import { findNodeTypes } from './findNodeTypes';
import { readDocuments } from './readDocuments';
import { readSet, type TypedSet } from './readSet';
import { writeTypes } from './writeTypes';

/**
 * Writes the types of what the storefront answers, from its published schema and the app's documents:
 * `npx tsx scripts/storefrontTypes/run.ts`. Run by hand whenever a document changes, since the results are committed.
 */
const SHARED = '@framework/storefront-api/fragments.generated';

async function run(): Promise<void> {
  const sets = [
    readSet('commerce-datasource', dataSource),
    readSet('commerce-integration', integration),
  ] as const;
  const [a, b] = sets;
  const isShared = (name: string) => a.complete(name) === b.complete(name);
  const own = (set: TypedSet) => set.fragments.filter((node) => !isShared(node.name.value));
  const shared = a.fragments.filter((node) => isShared(node.name.value));
  const files = await readDocuments(sets);

  const everything = [
    ...sets.flatMap((set) => [...set.fragments, ...set.operations]),
    ...files.flatMap((file) => file.documents),
  ];
  const schema = createTypedSchema(findNodeTypes(everything));

  await writeTypes({
    file: 'framework/storefront-api/schema.generated.ts',
    schema,
    documents: everything,
    of: 'schema',
  });
  await writeTypes({ file: 'framework/storefront-api/fragments.generated.ts', schema, documents: shared });
  for (const set of sets) {
    await writeTypes({
      file: `framework/${set.home}/operations/answers.generated.ts`,
      schema,
      documents: [...own(set), ...set.operations],
      known: new Map([[SHARED, shared]]),
      handsOn: SHARED,
      table: true,
    });
  }
  for (const { file, documents, set } of files) {
    const known = new Map([[SHARED, shared]]);
    if (set) known.set(`@framework/${set.home}/operations/answers.generated`, own(set));
    await writeTypes({ file, schema, documents, known });
  }
}

run().catch((error) => {
  console.error(error);
  process.exitCode = 1;
});
