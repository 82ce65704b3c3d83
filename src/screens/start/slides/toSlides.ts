import type { InfiniteData } from '@tanstack/react-query';
import type { MetaobjectsQuery } from '@/commerce/storefront/metaobjects.generated';
import {
  type MetaobjectRecord,
  transformMetaobjectsData,
} from '@/commerce/storefront/transformMetaobjectsData';
import { validateURL } from '@/core/utilities/urls';
import { getNodes, infiniteDataToData } from '@/state/query/infiniteDataToData';

export type Slide = {
  id: string;
  image: { uri: string };
  order: number;
  title?: string;
  description?: string;
};

type Field = 'image' | 'title' | 'description' | 'order';

function getPicture({ image, image_reference: reference }: MetaobjectRecord<Field>): string | undefined {
  const referenced = reference?.__typename === 'MediaImage' ? reference.image?.src : undefined;
  // A reference to a deleted file leaves the file's id here, which is no address.
  return referenced || validateURL(image);
}

function toSlide(record: MetaobjectRecord<Field>): Slide[] {
  const uri = getPicture(record);
  if (!uri) return [];
  return [
    {
      id: record.handle || record.id,
      image: { uri },
      order: Number(record.order) || 0,
      title: record.title || undefined,
      description: record.description || undefined,
    },
  ];
}

/** The slides in the order that their editors gave them, without those that have no picture. */
export const toSlides = (data?: InfiniteData<MetaobjectsQuery | null, unknown>): Slide[] =>
  transformMetaobjectsData<Field>(infiniteDataToData(data, (page) => getNodes(page?.metaobjects)))
    .flatMap(toSlide)
    .sort((one, other) => one.order - other.order);
