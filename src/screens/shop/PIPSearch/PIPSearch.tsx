import type { SelectedRefinements } from '@framework/commerce-integration';
import { useState } from 'react';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { i18n, keys } from '@/i18n/i18n';
import type { Refinement } from '@/records/shop/CorlaProductIndex';
import { PIPComponent } from '@/screens/shop/productIndex/PIPComponent';
import { emptyPIPData, PIPDataContext } from '@/screens/shop/productIndex/PIPDataContext';
import { useProductList } from '@/screens/shop/productIndex/useProductList';
import { invalidateQueries } from '@/state/query/invalidateQueries';
import { useProductIndexSearchQuery } from './useProductIndexSearchQuery';

/** The filters in force, as the answer marks them: the search limits itself to products in stock. */
const getSelected = (refinements: readonly Refinement[] = []): SelectedRefinements =>
  Object.fromEntries(
    refinements.flatMap(({ id, values = [] }) => {
      const selected = values.filter(({ isSelected }) => isSelected).map(({ value }) => value);
      return selected.length ? [[id, selected]] : [];
    }),
  );

/** The page of a search's results, which works like that of a collection. */
export default function PIPSearch({ params }: { params: { keyword?: unknown } }) {
  const keyword = String(params.keyword ?? '');
  const [refinements, updateRefinements] = useState<SelectedRefinements>();
  const [sortBy, updateSortBy] = useState<string>();
  const list = useProductList(useProductIndexSearchQuery({ keyword, refinements, sortBy }), {
    refetch: () => invalidateQueries(['shopify', 'product-index-search', keyword]),
  });
  const page = {
    ...emptyPIPData,
    ...list,
    refinements: getSelected(list.productIndex?.refinements),
    updateRefinements,
    updateSortBy,
  };
  return (
    <PIPDataContext value={page}>
      <ScreenWrapper scroll={false} sentryLabel={i18n.string(keys.screenIds.PIPSearch)}>
        <PIPComponent />
      </ScreenWrapper>
    </PIPDataContext>
  );
}
