import { useInstances } from '@framework/app-builder/store/hooks';
import { findRecord, type OptionalId } from '../records';

export function useSearch() {
  const instances = useInstances('search');
  return {
    getSearchInstance(instanceId?: OptionalId) {
      const instance = findRecord(instances, instanceId);
      return (
        instance && {
          ...instance,
          getProductIndex: (id?: OptionalId) => findRecord(instance.productIndices, id),
          getSearchComponent: (id?: OptionalId) => findRecord(instance.searchComponents, id),
        }
      );
    },
  };
}
