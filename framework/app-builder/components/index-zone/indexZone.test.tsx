import { provideShop } from '@framework/app-builder/integrations/testing/provideShop';
import { CreateContent } from '@framework/app-builder/loader/CreateContent';
import type { ModalControls } from '@framework/app-builder/loader/shopForPages';
import { bind } from '@framework/app-builder/testing/bind';
import type { ProductQuery } from '@framework/shop-records/legacyRecords';
import { component, createPage } from '@services/app-builder/component';
import { connectApp } from '@services/testing/connectApp';
import { publishScreen } from '@services/testing/publishScreen';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { type ComponentType, type ReactNode, useState } from 'react';
import * as shop from '@/screens/discover/shopForPages/legacyLists';
import type { Pagination } from './productList';

const services = connectApp();
beforeAll(async () => {
  provideShop({ createPageSources: () => ({ legacy: { shop } }), showModal });
});

const COLLECTION = 'mens';
const LIMIT = 4;

const label = (accessibilityLabel: string) => ({ accessibilityLabel });
const zone = (props: object) =>
  component(
    'ProductIndexZone',
    {
      commerceDataSource: { id: { value: COLLECTION }, selectedSource: 'shop' },
      // Editors may enter numbers as strings.
      limit: String(LIMIT),
      ...props,
    },
    component(
      'SerializableView',
      { slot: 'success' },
      component(
        'SerializableRepeater',
        { type: 'list' },
        component('SerializableText', { text: bind('{{ $this.id }}') }),
      ),
      component('NextPageTrigger', label('Next')),
      component('PreviousPageTrigger', label('Previous')),
      component('FilterTrigger', label('Filter products')),
      component('FormZone', {}, component('TabZone', {}, component('SortTrigger', label('Sort products')))),
      component(
        'SerializableRepeater',
        { data: bind('{{ $(ProductIndexZone).selectedRefinements.category }}'), type: 'list' },
        component('RemoveFilterTrigger', label('Remove')),
      ),
    ),
  );

let setVisibleModal: (modal: ReactNode) => void;
function Screen({ screenId }: { screenId: string }) {
  'use no memo';
  const [modal, setModal] = useState<ReactNode>();
  setVisibleModal = setModal;
  return (
    <>
      <CreateContent options={{ appId: '7', screenId }} />
      {modal}
    </>
  );
}

const showModal = <P extends object>(Modal: ComponentType<P & ModalControls>, props: P) =>
  new Promise((resolve, reject) => {
    const close = (settle: (outcome?: unknown) => void) => (outcome?: unknown) => {
      setVisibleModal(undefined);
      settle(outcome);
    };
    setVisibleModal(<Modal {...props} reject={close(reject)} resolve={close(resolve)} />);
  });

async function openPage(pagination: Pagination) {
  await publishScreen(services, pagination, createPage(zone({ pagination })));
  await render(<Screen screenId={pagination} />);
}

const press = async (name: string) => {
  const button = await screen.findByLabelText(name);
  await act(async () => void fireEvent.press(button));
};
const fetchIds = async (query: ProductQuery) => {
  const { products } = await shop.fetchProductIndex({ categoryId: COLLECTION, limit: LIMIT, ...query });
  return products.map(({ id }) => id);
};
const expectProducts = (ids: readonly string[]) =>
  waitFor(() => expect(screen.queryAllByText(/^gid:/).map(({ props }) => props.children)).toEqual(ids));

test('appends further pages, and restarts when the list is sorted or filtered', async () => {
  const all = await fetchIds({ limit: 3 * LIMIT });
  const sorted = await fetchIds({ sortBy: 'PRICE ASC' });
  const filteredQuery = { refinements: { category: ['outerwear'] }, sortBy: 'PRICE ASC' };
  const filtered = await fetchIds(filteredQuery);
  await openPage('concatenate');
  await expectProducts(all.slice(0, LIMIT));
  await press('Next');
  await expectProducts(all.slice(0, 2 * LIMIT));
  await press('Next');
  await expectProducts(all);
  await press('Sort products');
  await press('Price, low to high');
  await expectProducts(sorted);
  await press('Next');
  await waitFor(() => expect(screen.queryAllByText(/^gid:/)).toHaveLength(2 * LIMIT));
  // Selecting the same option again changes nothing.
  await press('Sort products');
  await press('Price, low to high');
  await press('Filter products');
  await press('CATEGORY');
  await press('APPLY');
  expect(screen.queryAllByText(/^gid:/)).toHaveLength(2 * LIMIT);
  await press('Filter products');
  await press('CATEGORY');
  await press('Outerwear');
  await press('APPLY');
  await expectProducts(filtered);
  // Closing the filters without a selection leaves them unchanged.
  await press('Filter products');
  await press('Done');
  await press('Remove');
  await expectProducts(sorted);
});

test('ignores the response to a previous selection', async () => {
  const sorted = await fetchIds({ sortBy: 'PRICE ASC' });
  await openPage('concatenate');
  for (const sortOption of ['Price, low to high', 'Price, high to low', 'Price, low to high']) {
    await press('Sort products');
    await press(sortOption);
    if (sortOption === 'Price, low to high') await expectProducts(sorted);
  }
});

test('each page replaces the previous one, forward and back', async () => {
  const all = await fetchIds({ limit: 3 * LIMIT });
  const pages = [0, 1, 2].map((index) => all.slice(index * LIMIT, (index + 1) * LIMIT));
  await openPage('replace');
  for (const [name, index] of [
    ['Previous', 0],
    ['Next', 1],
    ['Next', 2],
    ['Previous', 1],
    ['Previous', 0],
    ['Next', 1],
  ] as const) {
    await press(name);
    await expectProducts(pages[index] ?? []);
  }
});
