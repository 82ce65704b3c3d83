import { act, render, screen } from '@testing-library/react-native';
import { Dimensions } from 'react-native';
import { getStyles } from '../testing/getStyles';
import { SerializableVideoBlock } from './SerializableVideoBlock';

const { width } = Dimensions.get('window');
const video = { uri: 'https://corla.test/a.mp4' };

test.each([
  ['a height from its ratio', { ratio: 2, source: video, style: { height: 50 } }, width / 2, true],
  ['a height from its style', { source: video, style: { height: 50, maxWidth: '50%' } } as const, 50, true],
  ['the default height', { source: video }, 200, true],
  ['the default height, without space for a player', { source: video, style: { maxHeight: 0 } }, 200, false],
  ['the default height, without a secure URL', { source: { uri: 'http://corla.test/a.mp4' } }, 200, false],
])('a video block has the window’s width and %s', async (_case, props, height, isShown) => {
  await render(<SerializableVideoBlock {...props} />);
  expect(getStyles()[0]).toMatchObject({ height, width });
  expect(screen.queryAllByRole('button', { name: 'Play' })).toHaveLength(isShown ? 1 : 0);
});

test('the width of a video follows that of the window', async () => {
  await render(<SerializableVideoBlock ratio={2} source={video} />);
  const window = Dimensions.get('window');
  await act(async () => Dimensions.set({ window: { ...window, width: 800 } }));
  expect(getStyles()[0]).toMatchObject({ height: 400, width: 800 });
  await act(async () => Dimensions.set({ window }));
});
