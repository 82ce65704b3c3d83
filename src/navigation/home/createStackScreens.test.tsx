import { getTabScreen } from '@/navigation/tabScreens';
import { darkMode, lightMode } from '@/theme/palettes';
import { makeScreenId } from './makeScreenId';

const route = (params?: object) => ({ route: { key: 'key', name: 'name', params } });

test.each([
  ['OrderDetails', { orderNumber: 1001 }, 'Order 1001', darkMode],
  ['OrderDetails', undefined, 'Order', darkMode],
  ['ExternalWebView', { title: 'Care guide' }, 'Care guide', lightMode],
  ['ExternalWebView', { title: 7 }, '', lightMode],
] as const)('%s with %j is titled "%s"', (screen, params, title, { systemBackgroundPrimary }) => {
  expect(getTabScreen(screen).options(route(params))).toMatchObject({
    headerShown: true,
    headerStyle: { backgroundColor: systemBackgroundPrimary },
    title,
  });
});

test.each([
  [{ id: 42 }, 'PDP_42'],
  [{ id: true }, 'PDP_true'],
  [{ id: ['x'] }, 'PDP'],
  [undefined, 'PDP'],
])('a product with %j has the id %s', (params, id) => {
  expect(makeScreenId('PDP', 'id')({ params })).toBe(id);
  expect(makeScreenId('PDP', 'id')).toBe(makeScreenId('PDP', 'id'));
});
