import { readFileSync } from 'node:fs';
import path from 'node:path';
import { buildSchema, extendSchema, parse } from 'graphql';

/** As the app was built with it. */
export const schema = buildSchema(readFileSync(path.join(__dirname, 'schema.graphql'), 'utf8'));

/** By now the back-end has a kind of offer that the app doesn't know. */
export const currentSchema = extendSchema(
  schema,
  parse(`
    type Workshop { id: ID!, title: String }
    extend union Offer = Workshop
    extend enum UserActivityEventTypeEnum { WORKSHOP_LINKED }
  `),
);
