import { findRecord } from '@framework/app-builder/store/records';
import { useInstances } from './store';

export function useReviewInstance(instanceId?: string) {
  const instance = findRecord(useInstances('review'), instanceId);
  return (
    instance && {
      ...instance,
      getReviewList: (id?: string) => findRecord(instance.reviewList, id),
    }
  );
}
