import type { ReviewImplementation } from './ReviewImplementation';
import { useReviewInstance } from './reviewHooks';
import { renderDomainHook } from './testing';

async function start(implementation: ReviewImplementation) {
  const { runAndWait } = await renderDomainHook('review', { shop: implementation }, () =>
    useReviewInstance('shop'),
  );
  return runAndWait;
}

test('a list of reviews is fetched with the query of its caller', async () => {
  const fetchReviewList = jest.fn(async () => ({ reviews: [{ rating: 5 }] }));
  const run = await start({ createReview: jest.fn(), fetchReviewList });
  await run((shop) => shop?.addReviewListData('shirt'));
  const value = await run((shop) => shop?.getReviewList('shirt')?.fetchReviewList({ limit: 10, page: 1 }));
  expect(fetchReviewList).toHaveBeenCalledWith({ id: 'shirt', query: { limit: 10, page: 1 } });
  const list = { status: 'success', payload: { reviews: [{ rating: 5 }] } };
  expect(value?.getReviewList('shirt')?.reviewListData).toEqual(list);
});

test('a review is submitted as it was written, and the reasons of a refusal are stored along with the last response', async () => {
  const createReview = jest
    .fn()
    .mockResolvedValueOnce({ id: 'r1' })
    .mockRejectedValueOnce({ errors: [{ message: 'Too long' }, { message: 'Too rude' }] });
  const run = await start({ createReview, fetchReviewList: jest.fn() });
  const review = { rating: 4, listId: 'shirt', title: 'Fits' };
  const sent = await run((shop) => shop?.submitReview(review));
  expect(createReview).toHaveBeenCalledWith(review);
  expect(sent?.submitReviewData).toEqual({ status: 'success', payload: { id: 'r1' } });
  const refused = await run((shop) => shop?.submitReview(review));
  expect(refused?.submitReviewData).toEqual({
    status: 'failure',
    payload: { id: 'r1' },
    failure: 'Too long; Too rude',
  });
});
