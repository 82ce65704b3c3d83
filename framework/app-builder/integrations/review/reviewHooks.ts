import { useInstances } from '@framework/app-builder/store/hooks';
import { findRecord, type OptionalId } from '../records';

export function useReviews() {
  const instances = useInstances('review');
  return {
    getReviewInstance(instanceId?: OptionalId) {
      const instance = findRecord(instances, instanceId);
      return (
        instance && {
          ...instance,
          getReviewList: (id?: OptionalId) => findRecord(instance.reviewList, id),
        }
      );
    },
  };
}
