import { useInstances } from '@framework/app-builder/store/hooks';
import { findRecord, type OptionalId } from '../records';

export function useSearchInstance(instanceId?: OptionalId) {
  const instance = findRecord(useInstances('search'), instanceId);
  return (
    instance && {
      ...instance,
      getProductIndex: (id?: OptionalId) => findRecord(instance.productIndices, id),
      getSearchComponent: (id?: OptionalId) => findRecord(instance.searchComponents, id),
    }
  );
}
