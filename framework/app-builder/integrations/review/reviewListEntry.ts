import { type AsyncState, createIdleState } from '@framework/app-builder/async/asyncState';
import { createLens } from '@framework/app-builder/store/lenses';
import { asyncValue } from '../domain/asyncValue';
import type { Behavior } from '../domain/behavior';
import { type BoundActions, bindActions, createActionFactory } from '../domain/recordActions';
import type { ReviewImplementation, ReviewList, ReviewQuery } from './ReviewImplementation';

type ListArguments = { instanceId: string; reviewListId: string; instance: ReviewImplementation };

const action = createActionFactory(({ instanceId, reviewListId }: ListArguments) => ({
  instanceId,
  reviewListId,
}));

const actions = {
  fetchReviewList: action(
    'review:reviewList:fetchReviewList',
    (list, query?: ReviewQuery) => [{ ...list, query }] as const,
  ),
};

/** A list of reviews that a component has requested. */
export type ReviewListEntry = {
  readonly reviewListId: string;
  readonly actionCreators: BoundActions<typeof actions>;
  readonly reviewListData: AsyncState<ReviewList | undefined>;
};

export const createInitialReviewListState = (list: ListArguments): ReviewListEntry => ({
  reviewListId: list.reviewListId,
  actionCreators: bindActions(actions, list),
  reviewListData: createIdleState(undefined),
});

const reviewList = asyncValue({
  actionKey: 'review:reviewList.async',
  lens: createLens<ReviewListEntry>().extendWithPath('reviewListData'),
});

export const reviewListBehaviors: readonly Behavior<ReviewListEntry>[] = [
  reviewList.stateUpdates,
  reviewList.fetchOn(actions.fetchReviewList, ([{ instance, query, reviewListId }]) =>
    instance.fetchReviewList({ id: reviewListId, query }),
  ),
];
