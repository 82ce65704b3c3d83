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
  const { productIndex } = use(PIPDataContext);
  const { isRefreshing, refresh } = usePageRefresh();
  if (hasSections) {
    return <PIPSubcollections onActiveSection={onActiveSection} scrollWorklet={scrollWorklet} />;
  }
  if (!productIndex?.products.length) return <PIPEmpty />;
  return <PIPList isRefreshing={isRefreshing} onRefresh={refresh} scrollWorklet={scrollWorklet} />;
}
