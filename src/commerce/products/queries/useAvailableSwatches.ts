import type { CorlaProduct, ProductSwatch } from '@/records/shop/CorlaProduct';
import { useDefinedQuery } from '@/state/query/defineQuery';
import { availableQuery } from './availability';

/** The colours of a product that can be bought; nothing until this is known. */
export function useAvailableSwatches({
  swatches = [],
}: Pick<CorlaProduct, 'swatches'>): ProductSwatch[] | undefined {
  const names = swatches.map(({ product }) => product);
  const { data, isLoading } = useDefinedQuery(availableQuery(names), { enabled: names.length > 0 });
  return isLoading ? undefined : swatches.filter(({ product }) => data?.includes(product));
}
