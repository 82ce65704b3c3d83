import { use } from 'react';
import { ScrollView } from '@/components/ui/ScrollView/ScrollView';
import type { ScrollWorklet } from '@/components/ui/ScrollView/ScrollWorklet';
import { PIPList } from './grid/PIPList';
import { PIPListHeader } from './header/PIPListHeader';
import { PIPDataContext } from './PIPDataContext';
import { PIPNoResults } from './PIPNoResults';
import { PIPSubcollections } from './sections/PIPSubcollections';
import { usePageRefresh } from './usePageRefresh';

type Props = {
  /** Shows the collections below this one, one after the other. */
  hasSections: boolean;
  onActiveSection: (title: string) => void;
  scrollWorklet: ScrollWorklet;
};

/** The products of a page whose answer is there, if it has any. */
export function PIPContent({ hasSections, onActiveSection, scrollWorklet }: Props) {
  const page = use(PIPDataContext);
  const { productIndex, productIndexSubcollections = [] } = page;
  const { isRefreshing, refresh } = usePageRefresh();
  if (!productIndex?.products.length) {
    return (
      <ScrollView onRefresh={refresh}>
        <PIPListHeader productIndex={productIndex} />
        <PIPNoResults />
      </ScrollView>
    );
  }
  if (hasSections) {
    return (
      <PIPSubcollections
        onActiveSection={onActiveSection}
        productIndexSubcollections={productIndexSubcollections}
        scrollWorklet={scrollWorklet}
      />
    );
  }
  return (
    <PIPList
      isRefreshing={isRefreshing}
      onRefresh={refresh}
      pipFlatListRef={page.pipFlatListRef}
      productIndex={productIndex}
      productIndexFetchNextPage={page.productIndexFetchNextPage}
      productIndexHasNextPage={page.productIndexHasNextPage}
      productIndexIsFetchingNextPage={page.productIndexIsFetchingNextPage}
      scrollWorklet={scrollWorklet}
    />
  );
}
