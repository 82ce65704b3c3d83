import {
  type MetaobjectPages,
  type MetaobjectRecord,
  readMetaobjects,
} from '@/commerce/storefront/readMetaobjects';
import { validateURL } from '@/core/utilities/urls';

export type Slide = {
  id: string;
  image: { uri: string };
  order: number;
  title?: string;
  description?: string;
};

type Field = 'image' | 'title' | 'description' | 'order';

function getImageUri({ image, image_reference: reference }: MetaobjectRecord<Field>): string | undefined {
  const referenced = reference?.__typename === 'MediaImage' ? reference.image?.src : undefined;
  // For a deleted file, this is the file's id instead of a URL.
  return referenced || validateURL(image);
}

function toSlide(record: MetaobjectRecord<Field>): Slide[] {
  const uri = getImageUri(record);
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

/** Returns the slides with an image, in the editors' order. */
export const toSlides = (data?: MetaobjectPages): Slide[] =>
  readMetaobjects<Field>(data)
    .flatMap(toSlide)
    .sort((a, b) => a.order - b.order);
