import { bind } from '@framework/app-builder/testing/bind';
import { component, createPage } from '@services/app-builder/component';
import { publishScreen } from '@services/testing/publishScreen';
import { createApp } from '@tests/harness/app';
import { openForYou, publishPostWithPage } from '@tests/harness/publishedPage';
import { waitFor } from '@tests/harness/waitFor';

const text = (value: unknown, props = {}) => component('SerializableText', { text: value, ...props });

const products = component(
  'SerializableRepeater',
  { type: 'list' },
  text(bind('{{ $this.minPrice | currency }} {{ $this.slug }}')),
);

test('a sorted and filtered list continues with "More", and a search without a filter shows all kinds of results', async () => {
  const app = await createApp();
  const { page } = app;
  const PAYLOAD = '$(ProductIndexZone).productIndex.payload';
  const productIndexId = 'mens-footwear';
  const list = component(
    'ProductIndexZoneV2',
    {
      limit: 4,
      productIndexId,
      refinements: { 'filter.v.availability': ['{"available":true}'] },
      sortBy: 'PRICE DESC',
    },
    component(
      'SerializableView',
      { slot: 'success' },
      products,
      component(
        'ProductIndexTrigger',
        { limit: 4, nextCursor: bind(`{{ ${PAYLOAD}.pageData.nextCursor }}`), productIndexId },
        text('More'),
      ),
    ),
  );
  const kinds = { fetchBrand: true, fetchCategory: true, fetchProduct: true, fetchQuery: true };
  const search = component(
    'SearchZone',
    { ...kinds, fetchResults: true, term: 'wadden' },
    component('SerializableView', { slot: 'success' }, text('Found'), products),
    text('Not found', { slot: 'failure' }),
  );
  await publishScreen(app, 'lists', createPage(list, search));
  await publishPostWithPage(app, 'lists');
  await openForYou(app);
  await page.getByText('Found', { exact: true }).waitFor();

  const readRows = async () => {
    const [listText = ''] = (await page.locator('body').innerText()).split('More');
    return listText.match(/^\$.*$/gm) ?? [];
  };
  for (const count of [8, 12]) {
    await page.getByText('More', { exact: true }).tap();
    await waitFor(async () => expect(await readRows()).toHaveLength(count));
  }
  const rows = await readRows();
  expect(new Set(rows).size).toBe(12);
  const prices = rows.map((row) => Number.parseFloat(row.slice(1)));
  expect(prices).toEqual(prices.toSorted((a, b) => b - a));
});
