import { readFileSync } from 'node:fs';
import path from 'node:path';
import { buildSchema, extendSchema, parse } from 'graphql';

/** The loyalty back-end's schema at the time when the app was built. */
export const schema = buildSchema(readFileSync(path.join(__dirname, 'schema.graphql'), 'utf8'));

/** The current schema, with a kind of offer that the app does not know. The app must cope with it. */
export const currentSchema = extendSchema(
  schema,
  parse(`
    type Workshop { id: ID!, title: String }
    extend union Offer = Workshop
    extend enum UserActivityEventTypeEnum { WORKSHOP_LINKED }
  `),
);
