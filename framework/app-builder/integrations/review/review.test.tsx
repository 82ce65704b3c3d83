import type { Action } from '@framework/app-builder/store/actions';
import { renderDomainHook } from '../testing/renderDomainHook';
import type { ReviewImplementation } from './ReviewImplementation';
import { useReviewInstance, useReviewList } from './reviewHooks';

async function start(implementation: ReviewImplementation) {
  const { runAndWait: run, store } = await renderDomainHook('review', { shop: implementation }, () => ({
    shop: useReviewInstance({ instanceId: 'shop' }),
    list: useReviewList({ instanceId: 'shop', reviewListId: 'shirt' }),
    withoutId: useReviewList({ instanceId: 'shop' }),
  }));
  type HookValue = Parameters<Parameters<typeof run>[0]>[0];
  return (actionOf: (value: HookValue) => Action | undefined) =>
    run((value) => {
      const action = actionOf(value);
      if (action) store.dispatch(action);
    });
}

test('a list of reviews is fetched with the query of its caller', async () => {
  const fetchReviewList = jest.fn(async () => ({ reviews: [{ rating: 5 }] }));
  const dispatch = await start({ createReview: jest.fn(), fetchReviewList });
  await dispatch(({ shop }) => shop?.actionCreators.addReviewListData.create('shirt'));
  const value = await dispatch(({ list }) =>
    list?.actionCreators.fetchReviewList.create({ limit: 10, page: 1 }),
  );
  expect(fetchReviewList).toHaveBeenCalledWith({ id: 'shirt', query: { limit: 10, page: 1 } });
  expect(value.list?.reviewListData).toEqual({ status: 'success', payload: { reviews: [{ rating: 5 }] } });
  expect(value.withoutId).toBeUndefined();
});

test('a review is submitted as it was written, and the reasons of a refusal are stored along with the last response', async () => {
  const createReview = jest
    .fn()
    .mockResolvedValueOnce({ id: 'r1' })
    .mockRejectedValueOnce({ errors: [{ message: 'Too long' }, { message: 'Too rude' }] });
  const dispatch = await start({ createReview, fetchReviewList: jest.fn() });
  const review = { rating: 4, listId: 'shirt', title: 'Fits' };
  const sent = await dispatch(({ shop }) => shop?.actionCreators.submitReview.create(review));
  expect(createReview).toHaveBeenCalledWith(review);
  expect(sent.shop?.submitReviewData).toEqual({ status: 'success', payload: { id: 'r1' } });
  const refused = await dispatch(({ shop }) => shop?.actionCreators.submitReview.create(review));
  expect(refused.shop?.submitReviewData).toEqual({
    status: 'failure',
    payload: { id: 'r1' },
    failure: 'Too long; Too rude',
  });
});
