import { type AsyncState, createIdleState } from '@framework/app-builder/async/asyncState';
import { EMPTY_ENTITY_STATE, type EntityState } from '@framework/app-builder/store/entities';
import { createLens } from '@framework/app-builder/store/lenses';
import { asyncValue } from '../domain/asyncValue';
import { createEntryBehaviors } from '../domain/createEntryBehaviors';
import { defineDomain } from '../domain/defineDomain';
import type { InstanceArguments } from '../domain/domainActions';
import { type BoundActions, bindActions, createActionFactory } from '../domain/recordActions';
import type { ReviewImplementation, ReviewInput } from './ReviewImplementation';
import { createInitialReviewListState, type ReviewListEntry, reviewListBehaviors } from './reviewListEntry';

type Arguments = InstanceArguments<ReviewImplementation>;

const action = createActionFactory(({ instanceId }: Arguments) => ({ instanceId }));

const actions = {
  addReviewListData: action(
    'review:instance:addReviewListData',
    ({ instance, instanceId }, reviewListId: string) => ({ instance, instanceId, reviewListId }),
  ),
  removeReviewListData: action(
    'review:instance:removeReviewListData',
    ({ instanceId }, reviewListId: string) => ({ instanceId, reviewListId }),
  ),
  submitReview: action(
    'review:submitReview',
    (args, reviewInput: ReviewInput) => [{ ...args, reviewInput }] as const,
  ),
};

export type ReviewInstanceState = {
  readonly instanceId: string;
  readonly implementationName: string;
  readonly actionCreators: BoundActions<typeof actions>;
  readonly reviewList: EntityState<ReviewListEntry>;
  readonly submitReviewData: AsyncState<unknown>;
};

const instanceLens = createLens<ReviewInstanceState>();

const submission = asyncValue({
  actionKey: 'review:submitReview.async',
  lens: instanceLens.extendWithPath('submitReviewData'),
});

/** The lists of reviews that components have requested, and the outcome of the shopper's last review. */
export const {
  createEffect: createReviewDomainEffect,
  createReducer: createReviewDomainReducer,
  initialState: reviewDomainInitialState,
} = defineDomain({
  domainName: 'review',
  createInstanceInitialState: (args: Arguments): ReviewInstanceState => ({
    instanceId: args.instanceId,
    implementationName: args.implementationName,
    actionCreators: bindActions(actions, args),
    reviewList: EMPTY_ENTITY_STATE,
    submitReviewData: createIdleState(undefined),
  }),
  behaviors: [
    submission.stateUpdates,
    submission.fetchOn(actions.submitReview, ([{ instance: source, reviewInput }]) =>
      source.createReview(reviewInput),
    ),
    ...createEntryBehaviors({
      idField: 'reviewListId',
      lens: instanceLens.extendWithPath('reviewList'),
      add: actions.addReviewListData,
      remove: actions.removeReviewListData,
      createInitialState: createInitialReviewListState,
      behaviors: reviewListBehaviors,
    }),
  ],
});
