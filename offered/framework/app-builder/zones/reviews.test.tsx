import { SerializableText } from '@framework/app-builder/components/primitives/SerializableText';
import { ExpressionDataProvider } from '@framework/app-builder/dql/binding/context';
import { pressButton } from '@framework/app-builder/integrations/testing/renderPage';
import { getVisibleTexts, waitForResponses } from '@framework/app-builder/integrations/testing/responses';
import { SerializableRepeater } from '@framework/app-builder/repeaters/SerializableRepeater';
import { bind } from '@framework/app-builder/testing/bind';
import { render } from '@testing-library/react-native';
import { renderPage } from '../domains/testing';
import { ReviewsZone } from './ReviewsZone';
import { ReviewsZoneV2 } from './ReviewsZoneV2';
import { SubmitReviewTrigger } from './SubmitReviewTrigger';

afterEach(() => jest.restoreAllMocks());

const reviews = (
  <SerializableRepeater slot="success" type="list">
    <SerializableText text={bind('{{ $this.title }}')} />
  </SerializableRepeater>
);

describe('the reviews zone of a product', () => {
  const PRODUCT = ['ProductZone', 'success'];
  const start = (source?: object) => {
    const implementation = { applicableTo: 'reviewDataSource', implementation: source, type: 'reviews' };
    const render = (product: object) => (
      <ExpressionDataProvider tags={PRODUCT} value={product}>
        <ReviewsZone
          dataSources={source && { reviews: implementation }}
          filter="5 stars"
          limit={3}
          reviewDataSource={{ selectedSource: 'reviews' }}
        >
          <SerializableText
            slot="success"
            text={bind('{{ $(ReviewsZone).summary }} {{ $(ReviewsZone).statistics }}')}
          />
          {reviews}
          <SerializableText slot="failure" text={bind('{{ $(ReviewsZone).message }}')} />
          <SerializableText slot="idle" text={bind('{{ $(ReviewsZone).reviews.length }} reviews')} />
        </ReviewsZone>
      </ExpressionDataProvider>
    );
    return render;
  };

  test('fetches the reviews by the product’s id, and the statistics that are stored separately', async () => {
    const requests: unknown[] = [];
    const createOperation = (response: (id: string) => unknown) => async (query: { ids: string }) => {
      requests.push(query);
      return [response(query.ids)];
    };
    const createUi = start({
      fetchReviewDetails: createOperation((id) => ({
        reviews: [{ title: 'first' }, { id: 1, title: id }, { title: 'last' }],
        summary: 'Good',
      })),
      fetchReviewSummary: createOperation(() => 'not requested'),
      fetchReviewStatistics: createOperation(() => '4.5'),
    });
    const { rerender } = await render(createUi({ id: 'shirt' }));
    await waitForResponses();
    expect(getVisibleTexts()).toEqual(['Good 4.5', 'last', 'shirt']);
    const query = { ids: 'shirt', page: 0, limit: 3, filter: '5 stars' };
    expect(requests).toEqual([query, query]);

    await rerender(createUi({ id: 'shirt', quantity: 2 }));
    await waitForResponses();
    expect(requests).toHaveLength(2);
    await rerender(createUi({ id: 'shirt', reviewId: 'all shirts' }));
    await waitForResponses();
    expect(getVisibleTexts()).toEqual(['Good 4.5', 'last', 'all shirts']);
  });

  test('shows a failure if there are no details', async () => {
    jest.spyOn(console, 'error').mockImplementation();
    await render(start({ fetchReviewDetails: async () => [] })({ id: 'shirt' }));
    await waitForResponses();
    expect(getVisibleTexts()).toEqual(['Details could not be found']);
  });

  test('shows no reviews without a source, and logs a warning', async () => {
    const warn = jest.spyOn(console, 'warn').mockImplementation();
    await render(start()({ id: 'shirt' }));
    expect(getVisibleTexts()).toEqual(['0 reviews']);
    expect(warn).toHaveBeenCalledWith('selected source or query not found');
  });
});

test('a list of reviews is fetched once with the page’s query, and its children are rendered before it has loaded', async () => {
  const fetchReviewList = jest.fn(async () => ({ reviews: [{ title: 'Fits' }] }));
  const zone = (
    <ReviewsZoneV2 limit={5} reviewListId="shirt" sortBy="newest">
      <SerializableText slot="success" text={bind('About {{ $(EnhancedReviewZone).id }}')} />
      {reviews}
    </ReviewsZoneV2>
  );
  await renderPage('review', { shop: { fetchReviewList } }, zone);
  expect(getVisibleTexts()).toEqual(['About shirt', 'Fits']);
  expect(fetchReviewList.mock.calls).toEqual([
    [{ id: 'shirt', query: { limit: 5, page: undefined, sortBy: 'newest' } }],
  ]);
  await renderPage('review', {}, zone);
  expect(getVisibleTexts()).toEqual(['About shirt']);
});

test('two taps submit a review once, and only with a rating and the id of its list', async () => {
  const error = jest.spyOn(console, 'error').mockImplementation();
  const createReview = jest.fn(() => new Promise(() => {}));
  await renderPage(
    'review',
    { shop: { createReview } },
    <>
      <SubmitReviewTrigger accessibilityLabel="No rating" listId="shirt" />
      <SubmitReviewTrigger
        accessibilityLabel="Unrated"
        listId="shirt"
        rating={bind('{{ $(Form).values.rating }}')}
      />
      <SubmitReviewTrigger accessibilityLabel="No list" rating={4} />
      <SubmitReviewTrigger accessibilityLabel="Send" listId="shirt" rating={0} title="Torn" />
    </>,
  );
  await pressButton('No rating');
  await pressButton('Unrated');
  await pressButton('No list');
  expect(createReview).not.toHaveBeenCalled();
  expect(error.mock.calls.map(([, reason]) => String(reason))).toEqual([
    'Error: Needs a rating',
    'Error: Needs a rating',
    'Error: Needs a list ID',
  ]);
  await pressButton('Send');
  await pressButton('Send');
  expect(createReview.mock.calls).toEqual([
    [expect.objectContaining({ listId: 'shirt', rating: 0, title: 'Torn' })],
  ]);
});
