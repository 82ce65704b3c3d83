import type { InfiniteData } from '@tanstack/react-query';
import { getNodes, infiniteDataToData } from '@/state/query/infiniteDataToData';
import type { MetaobjectsQuery } from './metaobjects.generated';
import { type MetaobjectRecord, transformMetaobjectsData } from './transformMetaobjectsData';

/** The pages that a query of `defineMetaobjectsQuery` has read. */
export type MetaobjectPages = InfiniteData<MetaobjectsQuery | null, unknown>;

/** The records of all pages that have been read, as one list. */
export const readMetaobjects = <F extends string = never>(
  data: MetaobjectPages | undefined,
): MetaobjectRecord<F>[] =>
  transformMetaobjectsData(infiniteDataToData(data, (page) => getNodes(page?.metaobjects)));
