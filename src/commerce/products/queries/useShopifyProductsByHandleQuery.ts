import { keepPreviousData } from '@tanstack/react-query';
import { useCustomQuery } from '@/state/query/useCustomQuery';
import { readProductsByHandle } from './fetchShopifyProductsByHandle';
import { getProductsKey } from './productCache';

type Options = { enabled?: boolean; handles: readonly string[] };

export const useShopifyProductsByHandleQuery = ({ enabled, handles }: Options) =>
  useCustomQuery(getProductsKey(handles), () => readProductsByHandle(handles), {
    allowUnauthenticated: true,
    enabled,
    // Keeps products visible while the list changes.
    placeholderData: keepPreviousData,
  });
