import { existsSync } from 'node:fs';
import path from 'node:path';
import { extendSchema, type FragmentDefinitionNode, parse } from 'graphql';
import { root } from './documentFiles';
import { findNodeTypes } from './findNodeTypes';
import { readClientOperations, type ShopClientOperations } from './readClientOperations';
import { getName } from './readDocuments';
import { createTypedSchema } from './typedSchema';
import { writeTypes } from './writeTypes';

/** Writes the types of a client's operations that no screen uses, unless `framework/offered/` has been deleted. */
export async function writeOfferedTypes(
  { frameworkFolder, ...app }: ShopClientOperations,
  externalFragments: ReadonlyMap<string, readonly FragmentDefinitionNode[]>,
): Promise<void> {
  const folder = `framework/offered/${frameworkFolder}/operations`;
  if (!existsSync(path.join(root, folder))) return;
  const { definitions, legacyCheckoutSchema } = await import(path.join(root, folder, 'definitions'));
  const { fragments, operations } = readClientOperations(frameworkFolder, definitions);
  const all = [...fragments, ...operations];
  const appNames = [...app.fragments, ...app.operations].map(getName);
  await writeTypes({
    file: `${folder}/responses.generated.ts`,
    schema: extendSchema(createTypedSchema(findNodeTypes(all)), parse(legacyCheckoutSchema)),
    documents: all.filter((node) => !appNames.includes(getName(node))),
    externalFragments,
    table: true,
  });
}
