import { registerPictureSizes } from '@framework/engagement/render/pictureSizes';
import type { CachedImageProps } from '@platform/media/cachedImage.types';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Image } from 'expo-image';
import { SizedImage } from './SizedImage';

registerPictureSizes(
  (address, { height, isWhole, width }) => `${address}?${isWhole ? 'whole' : 'cut'}=${width}x${height}`,
);
afterAll(() => registerPictureSizes((address) => address));

const findPicture = () => screen.UNSAFE_queryByType(Image)?.props.source?.uri;
const layOut = (width: number, height: number) =>
  fireEvent(screen.getByLabelText('Shirt'), 'layout', { nativeEvent: { layout: { height, width } } });

test.each<[CachedImageProps['resizeMode'], string]>([
  [undefined, 'a.png?cut=100x200'],
  ['contain', 'a.png?whole=100x200'],
])('a picture with the mode %s is asked for in the size of its place, and not before', async (mode, copy) => {
  await render(<SizedImage aria-label="Shirt" resizeMode={mode} source={{ uri: 'a.png' }} />);
  expect(findPicture()).toBeUndefined();
  layOut(100, 0);
  expect(findPicture()).toBeUndefined();
  layOut(100, 200);
  expect(findPicture()).toBe(copy);
});

test('another picture in the same place is drawn, even while the last one is still being opened', async () => {
  const shows = new Map<string, (address: string) => void>();
  const open = (uri: string, show: (address: string) => void) => shows.set(uri, show);
  await render(<SizedImage aria-label="Shirt" open={open} source={{ uri: 'a.png' }} />);
  layOut(100, 200);
  await screen.rerender(<SizedImage aria-label="Shirt" open={open} source={{ uri: 'b.png' }} />);
  act(() => {
    shows.get('b.png?cut=100x200')?.('kept b');
    shows.get('a.png?cut=100x200')?.('kept a');
  });
  expect(findPicture()).toBe('kept b');
});
