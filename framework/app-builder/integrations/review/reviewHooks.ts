import { useInstances } from '../kit/domainHooks';
import { getDefaultedEntity } from '../kit/entityStates';
import type { ReviewInstanceState } from './reviewDomain';

type Id = string | null;

export const useReviewInstance = ({ instanceId }: { instanceId?: Id }) =>
  getDefaultedEntity(instanceId)(useInstances<ReviewInstanceState>('review'));

/** Reviews belong to something: without an id there are none. */
export function useReviewList({ instanceId, reviewListId }: { instanceId?: Id; reviewListId?: Id }) {
  const instance = useReviewInstance({ instanceId });
  return reviewListId ? getDefaultedEntity(reviewListId)(instance?.reviewList) : undefined;
}
