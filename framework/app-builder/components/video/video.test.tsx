import { render, screen } from '@testing-library/react-native';
import { Dimensions } from 'react-native';
import { getStyles } from '../testing/getStyles';
import { SerializableVideoBlock } from './SerializableVideoBlock';

const { width } = Dimensions.get('window');
const film = { uri: 'https://corla.test/a.mp4' };

test.each([
  ['by its ratio', { ratio: 2, source: film, style: { height: 50 } }, width / 2, true],
  ['by its style', { source: film, style: { height: 50, maxWidth: '50%' } } as const, 50, true],
  ['by itself', { source: film }, 200, true],
  ['without room for a film', { source: film, style: { maxHeight: 0 } }, 200, false],
  ['with a film that nothing plays', { source: { uri: 'http://corla.test/a.mp4' } }, 200, false],
])('a block is as wide as the window, and as high as it is %s', async (_case, props, height, isShown) => {
  await render(<SerializableVideoBlock {...props} />);
  expect(getStyles()[0]).toMatchObject({ height, width });
  expect(screen.queryAllByRole('button', { name: 'Play' })).toHaveLength(isShown ? 1 : 0);
});
