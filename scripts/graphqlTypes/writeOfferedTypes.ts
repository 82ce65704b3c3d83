import { existsSync } from 'node:fs';
import path from 'node:path';
import { extendSchema, parse } from 'graphql';
import { root } from './documentFiles';
import { readDefinitions } from './readDocuments';
import { createTypedSchema } from './typedSchema';
import { writeTypes } from './writeTypes';

/** Writes the types of the shop clients for other apps, unless `framework/offered/` has been deleted. */
export async function writeOfferedTypes(): Promise<void> {
  for (const client of ['commerce-datasource', 'commerce-integration']) {
    const folder = `framework/offered/${client}/operations`;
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
