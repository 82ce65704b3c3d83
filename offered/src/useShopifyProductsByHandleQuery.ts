import { useDefinedQuery } from '@/state/query/defineQuery';
import { productsByHandleQuery } from './fetchShopifyProductsByHandle';

type Options = { enabled?: boolean; handles: readonly string[] };

export const useShopifyProductsByHandleQuery = ({ enabled, handles }: Options) =>
  useDefinedQuery(productsByHandleQuery(handles), { enabled });
