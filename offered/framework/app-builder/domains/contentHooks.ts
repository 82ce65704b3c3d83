import { findRecord } from '@framework/app-builder/store/records';
import { useInstances } from './store';

export function useContentInstance(instanceId?: string) {
  const instance = findRecord(useInstances('content'), instanceId);
  return (
    instance && {
      ...instance,
      getContentEntry: (id?: string) => findRecord(instance.contentEntries, id),
    }
  );
}
