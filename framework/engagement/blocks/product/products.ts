import { isRetryableError, path } from '@framework/engagement/service/http';
import { eachOf, fieldsOf, type ReadFields, readText } from '@framework/guards/readers';
import { createHttpClient } from '@framework/http/createHttpClient';
import { useLoadWithRetry } from '@framework/http/useLoadWithRetry';
import { toLocalServiceUrl } from '@platform/network/localServiceUrl';
import { useEffect, useEffectEvent, useState } from 'react';

const readResponse = fieldsOf({
  name: readText,
  price: fieldsOf({ formattedValue: readText }),
  galleryImageList: fieldsOf({ galleryImage: eachOf(fieldsOf({ format: readText, url: readText })) }),
});

export type BlockProduct = { productId: string; name?: string; price?: string; image?: string };

/** A block's list of products, and the URL of their service. */
export const productsFields = {
  items: eachOf(fieldsOf({ productId: readText })),
  baseUrl: readText,
  imageFormat: readText,
};

const client = createHttpClient();

async function fetchProduct(productId: string, baseUrl: string, format: string): Promise<BlockProduct> {
  const url = `${baseUrl.replace(/\/+$/, '')}/${path`${productId}`}`;
  const { data } = await client.get<unknown>(toLocalServiceUrl(url));
  const { galleryImageList, name, price } = readResponse(data) ?? {};
  if (!galleryImageList) throw new Error(`There is no product "${productId}"`);
  const galleryImage = galleryImageList.galleryImage?.find((image) => image.format === format);
  return { productId, name, price: price?.formattedValue, image: galleryImage?.url };
}

/**
 * Fetches a block's products once. While they are loading, only their ids are returned. Products that fail to load are
 * skipped, and retried if the service did not respond.
 */
export function useProducts({
  baseUrl = '',
  imageFormat = 'Regular_Mobile',
  items = [],
}: ReadFields<typeof productsFields>) {
  const ids = items.flatMap(({ productId }) => productId || []);
  /** In the order of `ids`. */
  const [loadedProducts, setLoadedProducts] = useState<readonly (BlockProduct | undefined)[]>();
  const { loadNow } = useLoadWithRetry(async () => {
    const responses = await Promise.allSettled(
      ids.map((id, index) => loadedProducts?.[index] ?? fetchProduct(id, baseUrl, imageFormat)),
    );
    setLoadedProducts(
      responses.map((response) => (response.status === 'fulfilled' ? response.value : undefined)),
    );
    const failed = responses.find(
      (response) => response.status === 'rejected' && isRetryableError(response.reason),
    );
    return failed?.status === 'rejected' ? { failure: failed.reason } : 'done';
  });
  const load = useEffectEvent(loadNow);
  useEffect(() => void load(), []);
  return {
    isLoading: !loadedProducts,
    products:
      loadedProducts?.filter((product) => product !== undefined) ?? ids.map((productId) => ({ productId })),
  };
}
