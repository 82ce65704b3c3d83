import { use } from 'react';
import { ScrollView } from '@/components/ui/ScrollView/ScrollView';
import { PIPListHeader } from './header/PIPListHeader';
import { PIPDataContext } from './PIPDataContext';
import { PIPNoResults } from './PIPNoResults';
import { usePageRefresh } from './usePageRefresh';

/** A list without products, with pull-to-refresh. */
export function PIPEmpty({ reload }: { reload?: () => Promise<unknown> }) {
  const { productIndex } = use(PIPDataContext);
  const { refresh } = usePageRefresh({ reload });
  return (
    <ScrollView onRefresh={refresh}>
      <PIPListHeader productIndex={productIndex} />
      <PIPNoResults />
    </ScrollView>
  );
}
