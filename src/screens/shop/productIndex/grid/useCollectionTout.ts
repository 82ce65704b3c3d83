import { useShopifyMetaobjectQuery } from '@/commerce/collections/metaobject';
import { g, isStringArray } from '@/core/guards/g';
import { parseJSON, validate } from '@/core/guards/validate';
import type { CorlaProductIndex } from '@/records/shop/CorlaProductIndex';
import { parseRichText } from '@/screens/product/metafields/parseRichText';

export type Tout = { image: string; title?: string; description?: string; color?: string; handle?: string };

const isImage = g.object({ image: g.object({ src: g.string() }) });

/**
 * Returns the tile that the shop's editors have placed before a collection's products. Undefined if there is none or it
 * has no image. While it loads, null reserves its cell, so that the products don't move when it appears.
 */
export function useCollectionTout({ metafields }: CorlaProductIndex): Tout | null | undefined {
  const [id = ''] = parseJSON(metafields?.collection_tout, isStringArray, { ignoreError: true }) ?? [];
  const { data, isLoading } = useShopifyMetaobjectQuery({ enabled: Boolean(id), id });
  const fields = new Map(data?.metaobject?.fields.map((field) => [field.key, field]));
  const getText = (key: string) => fields.get(key)?.value ?? undefined;
  const image = validate(fields.get('image')?.reference, isImage)?.image.src;
  if (!image) return isLoading ? null : undefined;
  return {
    image,
    title: getText('title'),
    description: parseRichText(getText('text'))?.[0],
    color: getText('font_color'),
    handle: getText('url')?.split('/').at(-1),
  };
}
