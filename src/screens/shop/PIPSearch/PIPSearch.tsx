import type { SelectedRefinements } from '@framework/shop-records/CommerceProductIndex';
import { useState } from 'react';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { PIPComponent } from '@/screens/shop/productIndex/PIPComponent';
import { PIPDataContext } from '@/screens/shop/productIndex/PIPDataContext';
import { useProductList } from '@/screens/shop/productIndex/useProductList';
import { invalidateQueries } from '@/state/query/invalidateQueries';
import { appendInStockSearchFilter } from './stockFilters';
import { useProductIndexSearchQuery } from './useProductIndexSearchQuery';

/** The search results, with the same features as a collection. */
export default function PIPSearch({ params }: { params: { keyword?: unknown } }) {
  const keyword = String(params.keyword ?? '');
  const [selected, updateRefinements] = useState<SelectedRefinements>();
  const [sortBy, updateSortBy] = useState<string>();
  const list = useProductList(useProductIndexSearchQuery({ keyword, refinements: selected, sortBy }), {
    refetch: () => invalidateQueries(['shopify', 'product-index-search', keyword]),
  });
  const pipData = {
    ...list,
    // Not taken from the response, which omits filter values that match no product.
    refinements: appendInStockSearchFilter(selected),
    updateRefinements,
    updateSortBy,
  };
  return (
    <PIPDataContext value={pipData}>
      <ScreenWrapper scroll={false}>
        <PIPComponent />
      </ScreenWrapper>
    </PIPDataContext>
  );
}
