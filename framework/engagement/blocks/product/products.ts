import { createServiceClient, path } from '@framework/engagement/service/http';
import { listRecords } from '@framework/engagement/service/listRecords';
import { toReachableAddress } from '@platform/network/reachableAddress';
import { useEffect, useEffectEvent, useState } from 'react';

type Answer = {
  name?: string;
  price?: { formattedValue?: string };
  galleryImageList: { galleryImage?: readonly { format?: string; url?: string }[] };
};

export type BlockProduct = { productId: string; name?: string; price?: string; picture?: string };

/** A block's list of products, and the address of the service that knows them. */
export type ProductsRecord = {
  items?: readonly { productId?: string }[];
  baseUrl?: string;
  imageFormat?: string;
};

const client = createServiceClient({});

async function fetchProduct(productId: string, baseUrl: string, format: string): Promise<BlockProduct> {
  const address = `${baseUrl.replace(/\/+$/, '')}/${path`${productId}`}`;
  const { data } = await client.get<Answer>(toReachableAddress(address));
  const picture = listRecords(data.galleryImageList.galleryImage).find((image) => image.format === format);
  return { productId, name: data.name, price: data.price?.formattedValue, picture: picture?.url };
}

/**
 * Fetches a block's products once. Until they are there, only their ids are known; those that fail to load are left
 * out.
 */
export function useProducts({ baseUrl = '', imageFormat = 'Regular_Mobile', items }: ProductsRecord) {
  const ids = listRecords(items).flatMap(({ productId }) => productId || []);
  const [found, setFound] = useState<readonly BlockProduct[]>();
  const load = useEffectEvent(async () => {
    const answers = await Promise.allSettled(ids.map((id) => fetchProduct(id, baseUrl, imageFormat)));
    setFound(answers.flatMap((answer) => (answer.status === 'fulfilled' ? answer.value : [])));
  });
  useEffect(() => void load(), []);
  return { isLoading: !found, products: found ?? ids.map((productId) => ({ productId })) };
}
