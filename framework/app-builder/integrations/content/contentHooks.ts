import { useInstances } from '@framework/app-builder/store/hooks';
import { findRecord, type OptionalId } from '../records';

export function useContentInstance(instanceId?: OptionalId) {
  const instance = findRecord(useInstances('content'), instanceId);
  return (
    instance && {
      ...instance,
      getContentEntry: (id?: OptionalId) => findRecord(instance.contentEntries, id),
    }
  );
}
