import '@framework/engagement/blocks/registerBlocks';
import { renderBlocks } from '@framework/engagement/blocks/testing';
import { env } from '@framework/env/env';
import { serve } from '@framework/http/testing/serve';
import { recordedCalls } from '@platform/vendors/recordedCalls';
import { catalog } from '@services/seed/catalog';
import { connectApp } from '@services/testing/connectApp';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Dimensions, FlatList } from 'react-native';
import { openProduct } from './ProductTile';

connectApp();

const [first, second] = catalog;

test.each(['GridWall', 'ProductCarousel'])('%s skips unknown products', async (private_type) => {
  recordedCalls.length = 0;
  await renderBlocks([
    {
      private_type,
      baseUrl: `${new URL(env.engagement.baseURL).origin}/products/US/en/`,
      deepLinkUrl: 'https://shop.test/',
      items: [first?.handle, 'unknown', second?.handle].map((productId) => ({ productId })),
      options: { itemWidthPercent: 50, spaceBetweenHorizontal: 9 },
    },
  ]);
  await waitFor(() => expect(screen.queryAllByText(/^\$\d+/)).toHaveLength(2));
  const [name] = screen.getAllByText(first?.style ?? '');
  if (name) fireEvent.press(name);
  const opened = () => recordedCalls.filter(({ module }) => module === 'openUrl').map(({ args }) => args);
  await waitFor(() => expect(opened()).toEqual([[`https://shop.test/${first?.handle}`]]));
});

const statuses = [200, 500, 500, 200];
/** A product service that responds only to the first and fourth request. */
const unreliableService = serve((_, response) => {
  response.writeHead(statuses.shift() ?? 500);
  response.end(JSON.stringify({ name: 'Linen shirt', galleryImageList: {} }));
});

test('a product loads on retry if its service fails at first, and one that has loaded stays', async () => {
  const items = [{ productId: '1' }, { productId: '2' }];
  await renderBlocks([{ private_type: 'GridWall', baseUrl: unreliableService.url, items }]);
  await waitFor(() => expect(screen.getAllByText('Linen shirt')).toHaveLength(2), { timeout: 8000 });
});

const shirt = { productId: 'shirt', text: 'Shirt', link: { actions: { type: 'modal', value: 'm' } } };
const recipe = {
  private_type: 'RecipeList',
  items: [shirt, { text: 'Patience' }, { productId: 'hat', text: 'Hat' }],
};
const button = { private_type: 'ShopIngredients', text: 'Shop all', actions: { value: '/shop?' } };

test('an ingredient opens its link when pressed, and does nothing without one', async () => {
  const { handleAction } = await renderBlocks([recipe]);
  fireEvent.press(screen.getByText('Patience'));
  fireEvent.press(screen.getByText('Shirt'));
  expect(handleAction.mock.calls).toEqual([[expect.objectContaining({ id: 'p1', ...shirt.link.actions })]]);
});

test.each([
  ['everything on the list', { private_blocks: [recipe] }, '/shop?id=shirt&id=hat'],
  ['the shop for a list without products', { private_blocks: [{ ...recipe, items: [{}] }] }, '/shop?'],
  ['the shop without a list', { private_blocks: [] }, '/shop?'],
  ['the shop outside a story', undefined, '/shop?'],
])('the button for the ingredients opens %s', async (_case, story, value) => {
  // The enclosing card has its own action.
  const card = { cardActions: { type: 'deep-link', value: '/card' } };
  const { handleAction } = await renderBlocks([button], { card, context: { story } });
  fireEvent.press(screen.getByText('Shop all'));
  expect(handleAction.mock.calls.map(([action]) => action.value)).toEqual([value]);
});

test.each([
  ['the full width by default', undefined, undefined, 1, 30],
  ['the width of its card', undefined, { padding: 16 }, 1, 62],
  ['a percentage of the window’s width', 60, undefined, 0.6, 30],
])('a product in a carousel takes %s', async (_case, itemWidthPercent, cardContainerStyle, share, insets) => {
  const containerStyle = { paddingLeft: 10, paddingRight: 20 };
  const options = { itemWidthPercent };
  await renderBlocks([
    {
      private_type: 'ProductCarousel',
      cardContainerStyle,
      containerStyle,
      items: [{ productId: '1' }],
      options,
    },
  ]);
  const { getItemLayout } = screen.UNSAFE_getByType(FlatList).props;
  expect(getItemLayout([], 0).length).toBe(Math.round(Dimensions.get('window').width * share) - insets);
});

test('a URL that no app can open is reported to the shopper, and the story stays open', async () => {
  recordedCalls.length = 0;
  const onBack = jest.fn();
  await openProduct('odd://1', onBack);
  expect(onBack).not.toHaveBeenCalled();
  expect(recordedCalls.flatMap(({ args }) => args)).toEqual([
    expect.objectContaining({ title: "An error occurred: can't handle url odd://1" }),
  ]);
});
