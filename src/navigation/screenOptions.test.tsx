import { darkMode, lightMode } from '@/theme/palettes';
import { screens } from './routes';
import { getScreenOptions } from './screenOptions';

const route = (params?: object) => ({ route: { key: 'key', name: 'name', params } });

test.each([
  ['OrderDetails', { orderNumber: 1001 }, 'Order 1001', darkMode],
  ['OrderDetails', undefined, 'Order', darkMode],
  ['ExternalWebView', { title: 'Care guide' }, 'Care guide', lightMode],
  ['ExternalWebView', { title: 7 }, '', lightMode],
] as const)('%s with %j is titled "%s"', (screen, params, title, { systemBackgroundPrimary }) => {
  expect(getScreenOptions(screens[screen])(route(params))).toMatchObject({
    headerShown: true,
    headerStyle: { backgroundColor: systemBackgroundPrimary },
    title,
  });
});
