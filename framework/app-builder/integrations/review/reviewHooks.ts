import { type OptionalId, useInstance } from '../domain/domainHooks';
import { getDefaultedEntity } from '../domain/entityStates';
import type { ReviewInstanceState } from './reviewDomain';

export const useReviewInstance = ({ instanceId }: { instanceId?: OptionalId }) =>
  useInstance<ReviewInstanceState>('review', instanceId);

/** Finds a list of reviews. Returns undefined without an id, since the first list may belong to another product. */
export function useReviewList({
  instanceId,
  reviewListId,
}: {
  instanceId?: OptionalId;
  reviewListId?: OptionalId;
}) {
  const instance = useReviewInstance({ instanceId });
  return reviewListId ? getDefaultedEntity(reviewListId)(instance?.reviewList) : undefined;
}
