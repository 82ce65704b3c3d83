import { act, render, screen, userEvent } from '@testing-library/react-native';
import Big from 'big.js';
import { Image, Text } from 'react-native';
import { ProductItem, type ProductItemProps } from './ProductItem';
import { ProductItemImage } from './ProductItemImage';
import { ProductMetadata } from './ProductMetadata';

const listTexts = () => screen.queryAllByText(/\w/).map((text) => [text.props.children].flat().join(''));

test('a tile renders its elements in order, and its button has a separate press handler', async () => {
  const onPress = jest.fn();
  const onButtonPress = jest.fn();
  await render(
    <ProductItem
      brand="Corla"
      buttonText="Add"
      extraElement={<Text>Last one</Text>}
      onButtonPress={onButtonPress}
      onPress={onPress}
      price={{ currencyCode: 'USD', value: new Big(80) }}
      promos={['Two for $140']}
      reviewCount={3}
      reviewValue={4}
      title="Shirt"
      variantText="3 Colors"
    />,
  );
  expect([...new Set(listTexts())]).toEqual([
    '3 Colors',
    'CORLA',
    'Shirt',
    '$80.00',
    '(3)',
    'Two for $140',
    'Last one',
    'Add',
  ]);
  await userEvent.press(screen.getByRole('button', { name: 'Add' }));
  expect([onButtonPress.mock.calls.length, onPress.mock.calls.length]).toEqual([1, 0]);
  await userEvent.press(screen.getByRole('link', { name: 'Shirt' }));
  expect(onPress).toHaveBeenCalledTimes(1);
});

const statistics = { averageRating: 4, reviewCount: 10 };
const summary = { averageRating: 3, reviewCount: 2 };

test.each<[string, ProductItemProps, string | undefined, string[]]>([
  [
    'shows the rating in the statistics, if there are any',
    { review: { statistics, summary } },
    '4',
    ['(10)'],
  ],
  [
    'shows the rating in the summary if the one in the statistics is zero',
    { review: { statistics: { ...statistics, averageRating: 0 }, summary } },
    '3',
    ['(10)'],
  ],
  ['shows no rating if the summary is empty', { review: { summary: {} }, reviewValue: 4 }, undefined, []],
  ['shows the rating in its own props if there is no review', { reviewCount: 0, reviewValue: 4 }, '4', []],
])('a tile %s', async (_name, props, rating, texts) => {
  await render(<ProductItem {...props} />);
  expect(screen.queryByRole('image')?.props.accessibilityLabel).toBe(rating && `${rating}out of 5 stars`);
  expect(listTexts()).toEqual(texts);
});

test.each<[string, ProductItemProps, string[]]>([
  ['an empty list of promotions', { promos: ['Sale'], promotions: [] }, []],
  ['a button without a press handler', { buttonText: 'Add' }, []],
  ['a custom title, without data', { renderTitle: () => <Text>Own</Text> }, ['Own']],
  ['a custom title that is hidden', { hideTitle: true, renderTitle: () => <Text>Own</Text> }, []],
])('renders a tile with %s', async (_name, props, texts) => {
  await render(<ProductItem {...props} />);
  expect(listTexts()).toEqual(texts);
});

test('an image fills its width, with the aspect ratio of the current image', async () => {
  const sizeCallbacks = new Map<string, (width: number, height: number) => void>();
  const getSize = jest.spyOn(Image, 'getSize').mockImplementation((uri, onSize) => {
    sizeCallbacks.set(uri, onSize);
  });
  const image = () => screen.root?.findAll(({ type }) => String(type) === 'Image')[0];
  const respond = (uri: string, width: number, height: number) =>
    act(() => sizeCallbacks.get(uri)?.(width, height));

  await render(<ProductItemImage images={[{ uri: '' }, { height: 200, uri: 'a.png', width: 100 }]} />);
  expect(image()).toHaveStyle({ aspectRatio: 0.5, height: 'auto', width: '100%' });
  await respond('a.png', 300, 400);
  expect(image()).toHaveStyle({ aspectRatio: 0.75 });

  await screen.rerender(<ProductItemImage images={[{ uri: 'b.png' }]} />);
  await respond('b.png', 0, 0);
  expect(image()).not.toHaveStyle({ width: '100%' });
  await respond('b.png', 100, 100);
  await respond('a.png', 300, 400);
  expect(image()).toHaveStyle({ aspectRatio: 1 });

  sizeCallbacks.clear();
  await screen.rerender(<ProductItemImage image={{ uri: 'c.png' }} imageStyle={{ height: 40, width: 40 }} />);
  await screen.rerender(<ProductItemImage image={{ uri: 'c.png' }} renderImage={() => null} />);
  expect(sizeCallbacks.size).toBe(0);
  getSize.mockRestore();
});

test('the metadata shows the brand unchanged, and (0) without reviews', async () => {
  await render(<ProductMetadata brand="Corla" review={{ statistics: { reviewCount: 0 } }} />);
  expect(listTexts()).toEqual(['Corla', '(0)']);
});
