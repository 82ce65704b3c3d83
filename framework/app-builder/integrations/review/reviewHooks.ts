import { useInstances } from '@framework/app-builder/store/hooks';
import { findRecord, type OptionalId } from '../records';

export const useReviewInstance = ({ instanceId }: { instanceId?: OptionalId }) =>
  findRecord(useInstances('review'), instanceId);

/** Finds a list of reviews. Returns undefined without an id, since the first list may belong to another product. */
export function useReviewList({
  instanceId,
  reviewListId,
}: {
  instanceId?: OptionalId;
  reviewListId?: OptionalId;
}) {
  const instance = useReviewInstance({ instanceId });
  return reviewListId ? findRecord(instance?.reviewList, reviewListId) : undefined;
}
