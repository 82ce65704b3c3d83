import { recorded } from '@platform/recorded';
import { screenView } from './analytics';

const data = (path: string) => ({ data: { id: 'key', path } });

test.each([
  ['//shop/PDP/abc/?x=1', data('//shop/PDP/abc/?x=1'), 'shop/PDP/abc', 'shop'],
  ['an empty path', data(''), '', ''],
  ['a title alone', { params: { title: 'Bag' } }, 'Bag', 'Bag'],
  ['nothing but the route', {}, 'CartHome', 'key'],
])('a screen is reported by %s', (_case, route, screen_name, screen_class) => {
  recorded.length = 0;
  screenView({ route: { key: 'key', name: 'CartHome', meta: { previousRouteName: 'ShopHome' }, ...route } });
  expect(recorded).toMatchObject([
    { call: 'screen_view', args: [{ screen_name, screen_class, previous_route_name: 'ShopHome' }] },
  ]);
});
