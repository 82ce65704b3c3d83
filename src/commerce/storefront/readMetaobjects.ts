import type { InfiniteData } from '@tanstack/react-query';
import { getNodes, infiniteDataToData } from '@/state/query/infiniteDataToData';
import type { MetaobjectsQuery } from './metaobjects.generated';
import { type MetaobjectRecord, transformMetaobjectsData } from './transformMetaobjectsData';

/** The loaded pages of a `defineMetaobjectsQuery` query. */
export type MetaobjectPages = InfiniteData<MetaobjectsQuery | null, unknown>;

/** Returns the records of all loaded pages as one list. */
export const readMetaobjects = <F extends string = never>(
  data: MetaobjectPages | undefined,
): MetaobjectRecord<F>[] =>
  transformMetaobjectsData(infiniteDataToData(data, (page) => getNodes(page?.metaobjects)));
