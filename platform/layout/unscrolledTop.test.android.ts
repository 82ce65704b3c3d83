import { StatusBar, type View } from 'react-native';
import { getUnscrolledTop } from './unscrolledTop';

test('a view’s distance from the top includes the status bar, and ignores the scroll position', () => {
  const bar = jest.replaceProperty(StatusBar, 'currentHeight', 24);
  const view = { getBoundingClientRect: () => ({ top: -300 }), parentElement: { scrollTop: 300 } };
  expect(getUnscrolledTop(view as unknown as View)).toBe(24);
  bar.restore();
});
