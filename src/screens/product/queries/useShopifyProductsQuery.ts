import { productsQuery } from '@/commerce/products/queries/fetchShopifyProducts';
import { useDefinedQuery } from '@/state/query/defineQuery';

type Options = { productIds: readonly string[]; enabled?: boolean };

export const useShopifyProductsQuery = ({ productIds, enabled }: Options) =>
  useDefinedQuery(productsQuery(productIds), { enabled });
