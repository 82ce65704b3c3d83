import { type AsyncState, loadInto } from '@framework/app-builder/store/asyncState';
import { addRecord, field, type Records, type Stateful } from '@framework/app-builder/store/records';
import type { ReviewImplementation, ReviewInput, ReviewList, ReviewQuery } from './ReviewImplementation';

type ListState = { readonly reviewListData: AsyncState<ReviewList | undefined> };
type InstanceState = {
  readonly reviewList: Records<ListState & ReturnType<typeof createList>>;
  /** The response to the shopper's last review. */
  readonly submitReviewData: AsyncState<unknown>;
};

function createList(source: ReviewImplementation, reviewListId: string, list: Stateful<ListState>) {
  const initialState: ListState = { reviewListData: { status: 'idle', payload: undefined } };
  return {
    ...initialState,
    reviewListId,
    fetchReviewList: loadInto(field(list, 'reviewListData'), (query?: ReviewQuery) =>
      source.fetchReviewList({ id: reviewListId, query }),
    ),
  };
}

/** Creates the lists of reviews that components of a page have requested. */
export function createReviewInstance(
  source: ReviewImplementation,
  instanceId: string,
  instance: Stateful<InstanceState>,
) {
  const initialState: InstanceState = {
    reviewList: new Map(),
    submitReviewData: { status: 'idle', payload: undefined },
  };
  return {
    ...initialState,
    instanceId,
    addReviewListData: (reviewListId: string) =>
      addRecord(field(instance, 'reviewList'), reviewListId, (list) =>
        createList(source, reviewListId, list),
      ),
    submitReview: loadInto(field(instance, 'submitReviewData'), (review: ReviewInput) =>
      source.createReview(review),
    ),
  };
}
