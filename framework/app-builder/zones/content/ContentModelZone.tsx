import { AnchorView } from '@framework/app-builder/components/AnchorView';
import type { CommonProps } from '@framework/app-builder/components/commonProps';
import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { SelectiveContextProvider } from '@framework/app-builder/dql/binding/context';
import { getChildrenWithLoadingState } from '@framework/app-builder/dql/binding/slots';
import { useEffect } from 'react';
import { useConfiguredId } from '../shared/useConfiguredId';
import { type DataSourceSelection, dataSourceSelection } from '../shared/useDataSource';

const TAGS = ['ContentModelZone', 'loading'];

type Props = CommonProps & { layoutDataSource?: DataSourceSelection; idParam?: string };

/**
 * The content zone of older pages. No data source has content for it, so it always shows its children for "loading".
 */
function BaseContentModelZone({ children, idParam = 'slotId', layoutDataSource, ...view }: Props) {
  const slotId = useConfiguredId(layoutDataSource?.id, idParam);
  useEffect(() => {
    if (!slotId) console.warn('Attempted to query BaseContentModelZone without an id');
  }, [slotId]);
  return (
    <AnchorView {...view}>
      <SelectiveContextProvider tags={TAGS} value={{ slotId, loading: true }}>
        {getChildrenWithLoadingState(children, 'loading')}
      </SelectiveContextProvider>
    </AnchorView>
  );
}

export const ContentModelZone = bindComponent(BaseContentModelZone, {
  idParam: 'text',
  layoutDataSource: dataSourceSelection,
});
