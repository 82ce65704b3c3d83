import type { InfiniteData } from '@tanstack/react-query';
import { getNodes, infiniteDataToData } from '@/state/query/infiniteDataToData';
import type { MetaobjectsQuery, ReferenceFragment } from './metaobjects.generated';

type Field = { key: string; value: string | null; reference?: ReferenceFragment | null };
type Metaobject = { id: string; handle: string; fields?: readonly Field[] | null };

/**
 * A metaobject as a flat record. The type lists its fields; each is a string. The record that a field refers to is
 * under "<field>_reference".
 */
export type MetaobjectRecord<F extends string = never> = { id: string; handle: string } & {
  [K in F]?: string | null;
} & { [K in `${F}_reference`]?: ReferenceFragment };

const toEntries = ({ key, value, reference }: Field): [string, unknown][] =>
  reference
    ? [
        [key, value],
        [`${key}_reference`, reference],
      ]
    : [[key, value]];

export function transformMetaobjectData<F extends string = never>({
  id,
  handle,
  fields,
}: Metaobject): MetaobjectRecord<F> {
  const values: { [K in F]?: string | null } = {};
  const references: { [K in `${F}_reference`]?: ReferenceFragment } = {};
  return Object.assign(
    { id, handle },
    values,
    references,
    Object.fromEntries((fields ?? []).flatMap(toEntries)),
  );
}

/** The loaded pages of a `defineMetaobjectsQuery` query. */
export type MetaobjectPages = InfiniteData<MetaobjectsQuery | null, unknown>;

/** Returns the records of all loaded pages as one list. */
export const readMetaobjects = <F extends string = never>(
  data: MetaobjectPages | undefined,
): MetaobjectRecord<F>[] =>
  (infiniteDataToData(data, (page) => getNodes(page?.metaobjects)) ?? []).map((metaobject) =>
    transformMetaobjectData<F>(metaobject),
  );
