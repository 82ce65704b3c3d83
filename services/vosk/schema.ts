import { readFileSync } from 'node:fs';
import path from 'node:path';
import { buildSchema } from 'graphql';

export const schema = buildSchema(readFileSync(path.join(__dirname, 'schema.graphql'), 'utf8'));
