import { withSource } from '@framework/app-builder/integrations/testing/renderPage';
import { reconnect, waitForResponses } from '@framework/app-builder/integrations/testing/responses';
import { SerializableRepeater } from '@framework/app-builder/repeaters/SerializableRepeater';
import { bind } from '@framework/app-builder/testing/bind';
import type { ProductQuery } from '@framework/shop-records/legacyRecords';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type ComponentProps, useContext } from 'react';
import { Text } from 'react-native';
import { SerializableText } from '../primitives/SerializableText';
import { SerializableView } from '../primitives/SerializableView';
import { ProductIndexZone } from './ProductIndexZone';
import { NextPageTrigger, PreviousPageTrigger } from './pageTriggers';
import { ProductListContext } from './useProductList';

/** A shop that supports only page numbers, no cursors. Each category has three pages. */
const createSource = () => {
  const requests: ProductQuery[] = [];
  return {
    requests,
    async fetchProductIndex(query: ProductQuery) {
      requests.push(query);
      const { categoryId, page = 0 } = query;
      if (categoryId === 'closed') throw new Error('closed');
      return {
        hasNextPage: page < 2,
        hasPrevPage: page > 0,
        products: [{ id: `${categoryId} ${page}` }],
        refinements: [
          // The zone removes "cgid", which shops use internally.
          { id: 'cgid', title: 'Category' },
          { id: 'size', title: 'Size' },
        ],
      };
    },
  };
};

const createUi = (implementation: unknown, id: string, props: ComponentProps<typeof ProductIndexZone> = {}) =>
  withSource(
    implementation,
    <ProductIndexZone
      commerceDataSource={{ id: { value: id }, selectedSource: 'shop' }}
      pagination="concatenate"
      {...props}
    >
      <SerializableView slot="success">
        <SerializableRepeater type="list">
          <SerializableText text={bind('{{ $this.id }}')} />
        </SerializableRepeater>
        <SerializableText text={bind('by {{ $(ProductIndexZone).refinements[0].title }}')} />
        <NextPageTrigger accessibilityLabel="Next" />
        <PreviousPageTrigger accessibilityLabel="Previous" />
        <SortButton />
      </SerializableView>
      <SerializableView slot="failure">
        <SerializableText text={bind('Sorry: {{ $(ProductIndexZone).message }}')} />
        <NextPageTrigger accessibilityLabel="Next" />
      </SerializableView>
    </ProductIndexZone>,
  );

const SortButton = () => {
  const list = useContext(ProductListContext);
  return <Text accessibilityLabel="By price" onPress={() => list?.sort('PRICE ASC')} />;
};

const press = (name: string) => fireEvent.press(screen.getByLabelText(name));
const getTexts = () => screen.getAllByText(/./).map(({ props }) => props.children);

test('quick presses don’t skip a page, and no request is sent after the last page', async () => {
  const source = createSource();
  await render(createUi(source, 'coats'));
  await waitForResponses();
  press('Previous');
  press('Next');
  press('Next');
  await waitForResponses();
  expect(getTexts()).toEqual(['coats 0', 'coats 1', 'by Size']);
  press('Next');
  await waitForResponses();
  press('Next');
  await waitForResponses();
  expect(getTexts()).toEqual(['coats 0', 'coats 1', 'coats 2', 'by Size']);
  expect(source.requests.map(({ page }) => page)).toEqual([0, 1, 2]);
});

test('a sorted list starts with its first page, and "Next" retries a page that failed', async () => {
  const source = createSource();
  await render(createUi(source, 'coats'));
  const pressInTurn = async (...names: string[]) => {
    for (const name of names) {
      await waitForResponses();
      press(name);
    }
    await waitForResponses();
  };
  await pressInTurn('Next', 'Next', 'By price');
  expect(getTexts()).toEqual(['coats 0', 'by Size']);
  const { fetchProductIndex } = source;
  const failNextRequest = () => {
    source.fetchProductIndex = async (query) => {
      source.fetchProductIndex = fetchProductIndex;
      source.requests.push(query);
      throw new Error('offline');
    };
  };
  failNextRequest();
  await pressInTurn('Next', 'Next');
  expect(getTexts()).toEqual(['coats 0', 'coats 1', 'by Size']);
  failNextRequest();
  await pressInTurn('By price', 'Next');
  expect(getTexts()).toEqual(['coats 0', 'by Size']);
  expect(source.requests.map(({ page }) => page)).toEqual([0, 1, 2, 0, 1, 1, 0, 0]);
});

test('a page that arrives just after a press on "Sort" is not added to the sorted list', async () => {
  await render(createUi(createSource(), 'coats'));
  await waitForResponses();
  press('Next');
  await act(async () => {
    press('By price');
    await new Promise((resolve) => setTimeout(resolve));
  });
  await waitForResponses();
  expect(getTexts()).toEqual(['coats 0', 'by Size']);
});

test('"Next" retries a previous page that failed', async () => {
  const source = createSource();
  const { fetchProductIndex } = source;
  await render(createUi(source, 'coats', { pagination: 'replace' }));
  await waitForResponses();
  press('Next');
  await waitForResponses();
  source.fetchProductIndex = () => Promise.reject(new Error('offline'));
  press('Previous');
  await waitForResponses();
  source.fetchProductIndex = fetchProductIndex;
  press('Next');
  await waitForResponses();
  expect(getTexts()).toEqual(['coats 0', 'by Size']);
});

test('a keyword may be a number', async () => {
  const source = createSource();
  const query = { value: 501 as never };
  await render(createUi(source, '', { commerceDataSource: { query, selectedSource: 'shop' } }));
  await waitForResponses();
  expect(source.requests).toMatchObject([{ keyword: '501' }]);
});

test('retries a failed page once the device is online', async () => {
  const source = createSource();
  const { fetchProductIndex } = source;
  await render(createUi(source, 'coats'));
  await waitForResponses();
  source.fetchProductIndex = () => Promise.reject(new Error('offline'));
  press('Next');
  await waitForResponses();
  expect(getTexts()).toEqual(['Sorry: offline']);
  source.fetchProductIndex = fetchProductIndex;
  await reconnect();
  expect(getTexts()).toEqual(['coats 0', 'coats 1', 'by Size']);
});

test('another category replaces the list, starting with its first page', async () => {
  const source = createSource();
  await render(createUi(source, 'coats'));
  await waitForResponses();
  press('Next');
  await screen.rerender(createUi(source, 'shirts'));
  await waitForResponses();
  press('Next');
  await waitForResponses();
  expect(getTexts()).toEqual(['shirts 0', 'shirts 1', 'by Size']);
  await screen.rerender(createUi(source, 'closed'));
  await waitForResponses();
  expect(getTexts()).toEqual(['Sorry: closed']);
});

test('a zone whose data source is missing logs a warning', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  await render(createUi(undefined, 'coats'));
  expect(warn.mock.calls).toEqual([['selected source or query not found']]);
});
