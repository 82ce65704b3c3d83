import { SerializableText } from '@framework/app-builder/components/primitives/SerializableText';
import { getVisibleTexts, waitForResponses } from '@framework/app-builder/integrations/testing/responses';
import { SerializableRepeater } from '@framework/app-builder/repeaters/SerializableRepeater';
import { bind } from '@framework/app-builder/testing/bind';
import { render } from '@testing-library/react-native';
import { ProductGroupsZone } from './ProductGroupsZone';
import { ProductListZone } from './ProductListZone';

const BoundText = ({ text }: { slot?: string; text: string }) => <SerializableText text={bind(text)} />;

const selectSource = (value?: string) => ({ selectedSource: 'shop', id: { value } });
const getSources = (implementation: object) => ({
  shop: { applicableTo: 'commerceDataSource', implementation, type: 'shop' },
});

test('shows why the groups of products could not be fetched', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const refuse = () => Promise.reject(new RangeError('offline'));
  await render(
    <ProductGroupsZone
      dataSources={getSources({ fetchProductGroups: refuse })}
      groupBy="brand"
      productGroupDataSource={selectSource('mens')}
    >
      <BoundText slot="failure" text="{{ $(ProductGroupsZone).message }}" />
    </ProductGroupsZone>,
  );
  await waitForResponses();
  expect(getVisibleTexts()).toEqual(['RangeError: offline']);
});

test.each([
  { response: { groups: { a: { title: 'Tops' }, b: { title: 'Hats' } } }, expected: ['Tops', 'Hats'] },
  { response: { groups: [{ title: 'Tops' }] }, expected: ['Tops'] },
  { response: {}, expected: [] },
])('a repeater renders the groups of $response as $expected', async ({ response, expected }) => {
  await render(
    <ProductGroupsZone
      dataSources={getSources({ fetchProductGroups: () => response })}
      groupBy="kind"
      productGroupDataSource={selectSource('mens')}
    >
      <SerializableRepeater slot="success" type="list">
        <BoundText text="{{ $(ProductGroupZone).title }}" />
      </SerializableRepeater>
    </ProductGroupsZone>,
  );
  await waitForResponses();
  expect(getVisibleTexts()).toEqual(expected);
});

test.each([
  { listType: undefined, expected: ['Mine', 'a', 'b'] },
  { listType: 'favorites', expected: ['Best', 'c'] },
  { listType: 'gifts', expected: [] },
])('the list zone shows the customer’s first list of type $listType', async ({ expected, listType }) => {
  const lists = [
    { type: 'favorites', title: 'Best', items: [{ id: 'c' }] },
    { type: 'wish_list', title: 'Mine', items: [{ id: 'a' }, { id: 'b' }] },
    { type: 'wish_list', title: 'Another' },
  ];
  await render(
    <ProductListZone
      commerceDataSource={selectSource()}
      dataSources={getSources({ fetchProductLists: async () => lists })}
      listType={listType}
    >
      <BoundText slot="success" text="{{ $(ProductListZone).title }}" />
      <SerializableRepeater slot="success" type="list">
        <BoundText text="{{ $this.id }}" />
      </SerializableRepeater>
    </ProductListZone>,
  );
  await waitForResponses();
  expect(getVisibleTexts()).toEqual(expected);
});
