import type { CorlaProduct, ProductSwatch } from '@/commerce/records/CorlaProduct';
import { useDefinedQuery } from '@/state/query/useDefinedQuery';
import { availableQuery } from './availability';

/** The other colours of a product that can be bought; none until that is known. */
export function useAvailableSwatches({ swatches = [] }: Pick<CorlaProduct, 'swatches'>): ProductSwatch[] {
  const names = swatches.map(({ product }) => product);
  const { data } = useDefinedQuery(availableQuery(names), { enabled: names.length > 0 });
  return swatches.filter(({ product }) => data?.includes(product));
}
