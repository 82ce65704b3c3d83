import { use } from 'react';
import type { ScrollWorklet } from '@/components/ui/ScrollView/ScrollWorklet';
import { PIPList } from './grid/PIPList';
import { PIPDataContext } from './PIPDataContext';
import { PIPEmpty } from './PIPEmpty';
import { PIPSubcollections } from './sections/PIPSubcollections';
import { usePageRefresh } from './usePageRefresh';

type Props = {
  /** Whether to show the subcollections one after the other. */
  hasSections: boolean;
  onActiveSection: (title: string) => void;
  scrollWorklet: ScrollWorklet;
};

/** The products of a loaded page, or a message if it has no products. */
export function PIPContent({ hasSections, onActiveSection, scrollWorklet }: Props) {
  const pipData = use(PIPDataContext);
  const { productIndex, productIndexSubcollections = [] } = pipData;
  const { isRefreshing, refresh } = usePageRefresh();
  if (hasSections) {
    return (
      <PIPSubcollections
        onActiveSection={onActiveSection}
        productIndexSubcollections={productIndexSubcollections}
        scrollWorklet={scrollWorklet}
      />
    );
  }
  if (!productIndex?.products.length) return <PIPEmpty />;
  return (
    <PIPList
      isRefreshing={isRefreshing}
      onRefresh={refresh}
      pipFlatListRef={pipData.pipFlatListRef}
      productIndex={productIndex}
      productIndexFetchNextPage={pipData.productIndexFetchNextPage}
      productIndexHasNextPage={pipData.productIndexHasNextPage}
      productIndexIsFetchingNextPage={pipData.productIndexIsFetchingNextPage}
      scrollWorklet={scrollWorklet}
    />
  );
}
