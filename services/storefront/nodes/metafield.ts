import { getHash } from '@services/seed/hash';
import type { HasMetafieldsIdentifier } from '@shopify/hydrogen-react/storefront-api-types';
import { createConnection } from '../connection';
import { daysAgo, type RequestContext } from '../context';
import { getId } from '../store';

type MetafieldValue = {
  type: string;
  value: string;
  /** The record or the records to which the value refers. */
  reference?: () => object | undefined;
  references?: () => readonly object[];
};

/** Metafields by "namespace.key". */
export type Metafields = Readonly<Record<string, MetafieldValue | undefined>>;

/** Creates the field with a record's metafields, whose ids are derived from `owner`, the record's name. */
export function createMetafieldsField(
  context: RequestContext,
  owner: string,
  readMetafields: () => Metafields,
) {
  const find = ({ namespace, key }: HasMetafieldsIdentifier) => {
    const metafield = readMetafields()[`${namespace}.${key}`];
    if (!metafield) return null;
    return {
      id: getId(context.store, 'Metafield', getHash(`${owner}/${namespace}/${key}`) % 1_000_000),
      namespace,
      key,
      type: metafield.type,
      value: metafield.value,
      description: null,
      createdAt: daysAgo(400),
      updatedAt: daysAgo(20),
      reference: metafield.reference ?? null,
      references: metafield.references ? createConnection(metafield.references) : null,
    };
  };
  return ({ identifiers }: { identifiers: readonly HasMetafieldsIdentifier[] }) => identifiers.map(find);
}

/** The same field of a record without metafields. */
export const noMetafields = ({ identifiers }: { identifiers: readonly unknown[] }) =>
  identifiers.map(() => null);
