import { path } from '@framework/engagement/service/path';
import { eachOf, fieldsOf, type ReadFields, readText } from '@framework/guards/readers';
import { createHttpClient } from '@framework/http/createHttpClient';
import { isTransient } from '@framework/http/isTransient';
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

/** Returns a product, or an empty list if there is none. */
async function fetchProduct(productId: string, baseUrl: string, format: string) {
  const url = `${baseUrl.replace(/\/+$/, '')}/${path`${productId}`}`;
  const { data } = await client.get<unknown>(toLocalServiceUrl(url));
  const { galleryImageList, name, price } = readResponse(data) ?? {};
  const image = galleryImageList?.galleryImage?.find((galleryImage) => galleryImage.format === format);
  return galleryImageList ? { productId, name, price: price?.formattedValue, image: image?.url } : [];
}

/**
 * Fetches a block's products once. While they are loading, only their ids are returned. Products that fail to load are
 * skipped, and all are requested again if the service did not respond.
 */
export function useProducts({
  baseUrl = '',
  imageFormat = 'Regular_Mobile',
  items = [],
}: ReadFields<typeof productsFields>) {
  const ids = items.flatMap(({ productId }) => productId || []);
  const [loaded, setLoaded] = useState<readonly BlockProduct[]>();
  const { loadNow } = useLoadWithRetry(async () => {
    const responses = await Promise.allSettled(ids.map((id) => fetchProduct(id, baseUrl, imageFormat)));
    setLoaded((previous = []) =>
      responses.flatMap((response, index) =>
        response.status === 'fulfilled'
          ? response.value
          : previous.filter(({ productId }) => productId === ids[index]),
      ),
    );
    const failure = responses
      .flatMap((response) => (response.status === 'rejected' ? [response.reason] : []))
      .find(isTransient);
    return failure ? { failure } : 'done';
  });
  const load = useEffectEvent(loadNow);
  useEffect(() => void load(), []);
  return { isLoading: !loaded, products: loaded ?? ids.map((productId): BlockProduct => ({ productId })) };
}
