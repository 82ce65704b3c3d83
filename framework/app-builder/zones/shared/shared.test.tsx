import { renderHook } from '@testing-library/react-native';
import { getZoneId } from './getZoneId';
import { useDataSource } from './useDataSource';

test.each([
  ['', 'default'],
  [undefined, 'default'],
  [null, null],
  ['7', '7'],
])('a zone built with the id %j uses the id %j', (id, expected) => {
  expect(getZoneId(id, 'default')).toBe(expected);
});

test('a zone fetches from the source that was chosen for it, if the page has that source', () => {
  const shop = { applicableTo: 'commerceDataSource', implementation: {}, type: 'shop' };
  const id = { value: '7' };
  const { rerender, result } = renderHook(
    (selectedSource: string | undefined) => useDataSource({ id, selectedSource }, { shop }),
    { initialProps: 'shop' },
  );
  expect(result.current).toEqual({ dataSource: shop.implementation, id, type: 'shop' });
  for (const missing of [undefined, 'other', 'constructor']) {
    rerender(missing);
    expect(result.current).toEqual({ id });
  }
});
