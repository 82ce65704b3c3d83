import { findRecord, type OptionalId } from '@framework/app-builder/store/records';
import { useInstances } from './store';

export function useContentInstance(instanceId?: OptionalId) {
  const instance = findRecord(useInstances('content'), instanceId);
  return (
    instance && {
      ...instance,
      getContentEntry: (id?: OptionalId) => findRecord(instance.contentEntries, id),
    }
  );
}
