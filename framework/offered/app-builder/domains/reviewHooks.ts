import { findRecord, type OptionalId } from '@framework/app-builder/store/records';
import { useInstances } from './store';

export function useReviewInstance(instanceId?: OptionalId) {
  const instance = findRecord(useInstances('review'), instanceId);
  return (
    instance && {
      ...instance,
      getReviewList: (id?: OptionalId) => findRecord(instance.reviewList, id),
    }
  );
}
