import { renderAsync, screen, waitFor } from '@testing-library/react-native';
import { SerializableText } from '../components/primitives/SerializableText';
import { renderPage } from '../integrations/testing/renderPage';
import { reconnect } from '../integrations/testing/responses';
import { SerializableRepeater } from '../repeaters/SerializableRepeater';
import { createPageStore, PageStoreContext } from '../store/pageStore';
import { bind } from '../testing/bind';
import { CategoryZoneV2 } from './categoryZones';

test.each([
  { ids: { categoryId: 'mens', categoryDefaultId: 'all' }, expectedId: 'mens' },
  { ids: { categoryId: '', categoryDefaultId: 'all' }, expectedId: 'all' },
  { ids: {}, expectedId: '//root' },
])('a zone built with $ids shows the category "$expectedId"', async ({ expectedId, ids }) => {
  const fetchCategory = jest.fn(async ({ id }: { id: string }) => ({
    id,
    title: `Title of ${id}`,
    categories: [{ title: 'Hats' }, { title: 'Shoes' }],
  }));
  await renderPage(
    'product',
    { shop: { fetchCategory } },
    <CategoryZoneV2 {...ids} limit={bind('{{ 7 }}')}>
      <SerializableText slot="success" text={bind('{{ $(CategoryZone).category.title }}')} />
      <SerializableRepeater slot="success" type="list">
        <SerializableText text={bind('{{ $this.title }}')} />
      </SerializableRepeater>
    </CategoryZoneV2>,
  );
  expect(screen.getAllByText(/./).map(({ props }) => props.children)).toEqual([
    `Title of ${expectedId}`,
    'Hats',
    'Shoes',
  ]);
  expect(fetchCategory.mock.calls).toEqual([[{ id: expectedId, query: { limit: 7 } }]]);
});

test('a category that failed to load is refetched when the shopper returns or the device is online, once for all of its zones', async () => {
  const fetchCategory = jest
    .fn()
    .mockRejectedValueOnce(new Error('offline'))
    .mockRejectedValueOnce(new Error('offline'))
    .mockResolvedValue({ id: 'mens', title: 'Men' });
  const store = createPageStore({ product: { shop: { fetchCategory } } });
  const createUi = (isShown: boolean) => (
    <PageStoreContext value={store}>
      {isShown && (
        <CategoryZoneV2 categoryId="mens">
          <SerializableText slot="success" text={bind('{{ $(CategoryZone).category.title }}')} />
          <SerializableText slot="failure" text="not there" />
        </CategoryZoneV2>
      )}
      {isShown && <CategoryZoneV2 categoryId="mens" />}
    </PageStoreContext>
  );
  const { rerenderAsync: rerender } = await renderAsync(createUi(true));
  await screen.findByText('not there');
  expect(fetchCategory).toHaveBeenCalledTimes(1);
  await rerender(createUi(false));
  await rerender(createUi(true));
  await waitFor(() => expect(fetchCategory).toHaveBeenCalledTimes(2));
  await screen.findByText('not there');
  await reconnect();
  await screen.findByText('Men');
  await reconnect();
  expect(fetchCategory).toHaveBeenCalledTimes(3);
});
