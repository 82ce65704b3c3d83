import { render, screen, userEvent } from '@testing-library/react-native';
import { Image } from 'react-native';
import { describeAuthor } from './describeAuthor';
import { RecommendationDisplayTypes } from './RecommendationDisplayTypes';
import { ReviewItem } from './ReviewItem';
import { ReviewsList } from './ReviewsList';
import { ReviewsSummary } from './ReviewsSummary';
import { sampleReview } from './sampleReview';

const { Always, NegativeOnly, Never, PositiveOnly } = RecommendationDisplayTypes;
const YES = 'Yes, I recommend this product.';
const NO = 'No, I do not reccommend this product.';
const created = new Date(2026, 2, 1).getTime();

test.each([
  [{ created, user: { name: 'June' } }, 'By June on 3/1/2026'],
  [{ created }, ' on 3/1/2026'],
  [{ created: '2026-03-01' }, ' on 3/1/2026'],
  [{ created: 'soon', user: { name: 'June' } }, 'By June'],
  [{ user: {} }, ''],
])('the author of %j is "%s"', (review, author) => expect(describeAuthor(review)).toBe(author));

test.each([
  [true, undefined, YES],
  [true, Always, YES],
  [true, PositiveOnly, YES],
  [true, NegativeOnly, undefined],
  [true, Never, undefined],
  [false, undefined, NO],
  [false, PositiveOnly, undefined],
  [false, NegativeOnly, NO],
  [undefined, Always, undefined],
])(
  'with `isRecommended` %s and `showRecommendations` %s, the text is "%s"',
  async (isRecommended, showRecommendations, text) => {
    await render(<ReviewItem {...{ isRecommended, showRecommendations }} />);
    expect(screen.queryByText(/recc?ommend this/)?.props.children).toBe(text);
  },
);

test('pressing "Helpful" calls the handler with the whole review, and the buttons need both handlers', async () => {
  const onHelpful = jest.fn();
  const props = { ...sampleReview, onHelpful, onNotHelpful: jest.fn() };
  await render(<ReviewItem {...props} />);
  await userEvent.press(screen.getByRole('button', { name: 'Helpful' }));
  expect(onHelpful.mock.calls).toEqual([[props]]);
  await screen.rerender(<ReviewItem {...sampleReview} onHelpful={onHelpful} />);
  expect(screen.queryByRole('button')).toBeNull();
});

test("a review from another site shows the site's name, if the site has a logo", async () => {
  const syndicationProps = { indicateSyndicated: true, isSyndicated: true };
  const getSize = jest.spyOn(Image, 'getSize').mockImplementation((_uri, onSize) => onSize(60, 20));
  await render(
    <ReviewItem
      {...syndicationProps}
      syndicationSource={{ LogoImageUrl: 'logo.png', Name: 'Corla Outlet' }}
    />,
  );
  expect(screen.getByLabelText('Corla Outlet logo')).toHaveStyle({ aspectRatio: 3, width: 60 });
  expect(screen.getByText('Originally posted on Corla Outlet')).toBeOnTheScreen();
  const renderSyndicatedIndicator = jest.fn(() => null);
  await screen.rerender(
    <ReviewItem
      {...syndicationProps}
      {...{ renderSyndicatedIndicator }}
      syndicationSource={{ Name: 'Corla' }}
    />,
  );
  expect(renderSyndicatedIndicator).not.toHaveBeenCalled();
  expect(screen.queryByText(/Originally/)).toBeNull();
  getSize.mockRestore();
});

test("the list's handlers override those in a review's data, even if the list has none", async () => {
  const handlers = { onHelpful: jest.fn(), onNotHelpful: jest.fn() };
  const reviews = [{ ...sampleReview, ...handlers }];
  await render(<ReviewsList reviews={reviews} />);
  expect(screen.getByText('4 people found this helpful')).toBeOnTheScreen();
  expect(screen.queryByRole('button')).toBeNull();
  await screen.rerender(<ReviewsList reviewItemProps={handlers} reviews={reviews} />);
  expect(screen.getAllByRole('button')).toHaveLength(2);
});

test('a summary rounds the average and omits missing numbers', async () => {
  await render(<ReviewsSummary count={1} recommend={85} value={4.16} />);
  for (const text of ['4.2 / 5', 'based on 1 reviews', /^85% of/])
    expect(screen.getByText(text)).toBeOnTheScreen();

  const consoleError = jest.spyOn(console, 'error').mockImplementation();
  await screen.rerender(<ReviewsSummary recommend={0} value={Number.NaN} />);
  expect(screen.queryAllByText(/./)).toEqual([]);
  expect(consoleError).toHaveBeenCalledWith(new Error('Provided argument is not a valid number'));
  consoleError.mockRestore();
});
