import { useInstances } from '@framework/app-builder/store/hooks';
import { findRecord, type OptionalId } from '../records';

export function useReviewInstance(instanceId?: OptionalId) {
  const instance = findRecord(useInstances('review'), instanceId);
  return (
    instance && {
      ...instance,
      getReviewList: (id?: OptionalId) => findRecord(instance.reviewList, id),
    }
  );
}
