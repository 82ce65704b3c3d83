import { type GivenId, useInstance } from '../kit/domainHooks';
import { getDefaultedEntity } from '../kit/entityStates';
import type { ReviewInstanceState } from './reviewDomain';

export const useReviewInstance = ({ instanceId }: { instanceId?: GivenId }) =>
  useInstance<ReviewInstanceState>('review', instanceId);

/** Reviews belong to something: without an id there are none. */
export function useReviewList({
  instanceId,
  reviewListId,
}: {
  instanceId?: GivenId;
  reviewListId?: GivenId;
}) {
  const instance = useReviewInstance({ instanceId });
  return reviewListId ? getDefaultedEntity(reviewListId)(instance?.reviewList) : undefined;
}
