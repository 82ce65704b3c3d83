import { decodeId } from '@framework/storefront-api/ids';
import { useMemo } from 'react';
import { findKnown } from '@/commerce/products/queries/newestFacts';

/** The facts with which the page of a product opens, such as those of its tile. Fetches nothing. */
export const useKnownProduct = (productId: string | undefined) =>
  useMemo(() => (productId ? findKnown(decodeId(productId)) : undefined), [productId]);
