import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { findRecord } from '@framework/app-builder/integrations/records';
import { useInstance } from '@framework/app-builder/store/hooks';
import type { CommonProps } from '../commonProps';
import { TriggerArea } from '../TriggerArea';
import { createIndexInput, type IndexQuery, isRefinements } from './createIndexInput';

type Props = CommonProps &
  IndexQuery & { instanceId?: string; productIndexDefaultId?: string; productIndexId?: string };

/** Loads a further page of a product index, or reloads the index if no page is given. */
function BaseProductIndexTrigger({
  instanceId,
  limit,
  nextCursor,
  page,
  productIndexDefaultId,
  productIndexId,
  refinements,
  sortBy,
  ...area
}: Props) {
  const instance = useInstance('search', instanceId);
  const press = () => {
    const id = productIndexId || productIndexDefaultId;
    const productIndex = id ? findRecord(instance?.productIndices, id) : undefined;
    if (!productIndex) return;
    const query = {
      limit,
      refinements: isRefinements(refinements) ? refinements : productIndex.selectedRefinements,
      sortBy: sortBy || productIndex.selectedSort,
    };
    if (nextCursor || page !== undefined)
      productIndex.fetch(createIndexInput({ ...query, nextCursor, page }));
    else productIndex.replace(createIndexInput(query));
  };
  return <TriggerArea {...area} onPress={press} />;
}

export const ProductIndexTrigger = bindComponent(BaseProductIndexTrigger, {
  limit: 'number',
  page: 'number',
  instanceId: 'text',
  productIndexId: 'text',
  productIndexDefaultId: 'text',
  sortBy: 'text',
  nextCursor: 'text',
  refinements: 'unknown',
});
