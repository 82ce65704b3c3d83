import { useInstances } from '@framework/app-builder/store/hooks';
import { findRecord, type OptionalId } from '../records';

export function useContent() {
  const instances = useInstances('content');
  return {
    getContentInstance(instanceId?: OptionalId) {
      const instance = findRecord(instances, instanceId);
      return (
        instance && {
          ...instance,
          getContentEntry: (id?: OptionalId) => findRecord(instance.contentEntries, id),
        }
      );
    },
  };
}
