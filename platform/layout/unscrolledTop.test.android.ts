import { StatusBar, type View } from 'react-native';
import { getUnscrolledTop } from './unscrolledTop';

test('a view below the status bar lies as far down as the bar is high, however far the list around it is scrolled', () => {
  const bar = jest.replaceProperty(StatusBar, 'currentHeight', 24);
  const view = { getBoundingClientRect: () => ({ top: -300 }), parentElement: { scrollTop: 300 } };
  expect(getUnscrolledTop(view as unknown as View)).toBe(24);
  bar.restore();
});
