import { registerFeedHandlers } from '@framework/engagement/feedHandlers';
import type { CachedImageProps } from '@platform/media/cachedImage.types';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Image } from 'expo-image';
import { SizedImage } from './SizedImage';

registerFeedHandlers({
  resizeImage: (url, { height, isContained, width }) =>
    `${url}?${isContained ? 'whole' : 'cut'}=${width}x${height}`,
});
afterAll(() => registerFeedHandlers({ resizeImage: (url) => url }));

const findImage = () => screen.UNSAFE_queryByType(Image)?.props.source?.uri;
const layOut = (width: number, height: number) =>
  fireEvent(screen.getByLabelText('Shirt'), 'layout', { nativeEvent: { layout: { height, width } } });

test.each<[CachedImageProps['resizeMode'], string]>([
  [undefined, 'a.png?cut=100x200'],
  ['contain', 'a.png?whole=100x200'],
])(
  'an image with the resize mode %s is requested after layout, in the size of its view',
  async (mode, expectedUrl) => {
    await render(<SizedImage aria-label="Shirt" resizeMode={mode} source={{ uri: 'a.png' }} />);
    expect(findImage()).toBeUndefined();
    layOut(100, 0);
    expect(findImage()).toBeUndefined();
    layOut(100, 200);
    expect(findImage()).toBe(expectedUrl);
  },
);

test('a new source is rendered even while the previous one is still loading', async () => {
  const callbacks = new Map<string, (url: string) => void>();
  const resolveUrl = (uri: string, onResolved: (url: string) => void) => callbacks.set(uri, onResolved);
  await render(<SizedImage aria-label="Shirt" resolveUrl={resolveUrl} source={{ uri: 'a.png' }} />);
  layOut(100, 200);
  await screen.rerender(<SizedImage aria-label="Shirt" resolveUrl={resolveUrl} source={{ uri: 'b.png' }} />);
  act(() => {
    callbacks.get('b.png?cut=100x200')?.('kept b');
    callbacks.get('a.png?cut=100x200')?.('kept a');
  });
  expect(findImage()).toBe('kept b');
});
