import { SerializableText } from '@framework/app-builder/components/primitives/SerializableText';
import { renderPage } from '@framework/app-builder/integrations/testing/renderPage';
import { SerializableRepeater } from '@framework/app-builder/repeaters/SerializableRepeater';
import { bind } from '@services/app-builder/part';
import { screen } from '@testing-library/react-native';
import { CategoryZoneV2 } from './CategoryZoneV2';

test.each([
  { ids: { categoryId: 'mens', categoryDefaultId: 'all' }, asked: 'mens' },
  { ids: { categoryId: '', categoryDefaultId: 'all' }, asked: 'all' },
  { ids: {}, asked: '//root' },
])('a zone built with $ids shows the category "$asked"', async ({ asked, ids }) => {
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
    `Title of ${asked}`,
    'Hats',
    'Shoes',
  ]);
  expect(fetchCategory.mock.calls).toEqual([[{ id: asked, query: { limit: 7 } }]]);
});
