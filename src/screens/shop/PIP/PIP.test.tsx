import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openScreen } from '@tests/harness/openScreen';

const press = async (name: string | RegExp) => fireEvent.press(await screen.findByLabelText(name));

test('a product opens as one of the collection, and the title leads to the collections beside it', async () => {
  const { getRoute } = await openScreen('/shop/pindex/new-arrivals');
  await press('Lumen Knit Polo - Clay');
  await waitFor(() => expect(getRoute()?.params).toMatchObject({ categoryId: 'new-arrivals' }));
});

test.each([
  ['/shop/pindex/mens?product_type=Denim, Boots', ['Denim', 'Boots']],
])('%s is narrowed to its types', async (path, types) => {
  const { services } = await openScreen(path);
  await screen.findAllByText(/Jean/);
  const asked = (await services.received()).flatMap(({ body }) => /"filters":(\[.*?\])/.exec(body)?.[1] ?? []);
  expect(asked).toEqual([JSON.stringify(types.map((productType) => ({ productType })))]);
});
