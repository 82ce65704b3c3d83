import type { InfiniteData } from '@tanstack/react-query';
import type { MetaobjectsQuery } from '@/commerce/storefront/metaobjects.generated';
import {
  type MetaobjectRecord,
  transformMetaobjectsData,
} from '@/commerce/storefront/transformMetaobjectsData';
import { getNodes, infiniteDataToData } from '@/state/query/infiniteDataToData';

type MetaobjectsData = InfiniteData<MetaobjectsQuery | null, unknown>;

/** The records of all pages that have been read, as one list. */
export const readMetaobjects = <F extends string = never>(
  data: MetaobjectsData | undefined,
): MetaobjectRecord<F>[] =>
  transformMetaobjectsData(infiniteDataToData(data, (page) => getNodes(page?.metaobjects)));
