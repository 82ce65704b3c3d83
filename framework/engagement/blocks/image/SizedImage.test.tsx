import { registerPictureSizes } from '@framework/engagement/render/pictureSizes';
import type { CachedImageProps } from '@platform/cachedImage.types';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { SizedImage } from './SizedImage';

registerPictureSizes((address, width) => `${address}?width=${width}`);
afterAll(() => registerPictureSizes((address) => address));

const getPicture = () => screen.UNSAFE_getByType('img' as never).props;
const layOut = (width: number, height: number) =>
  fireEvent(screen.getByLabelText('Shirt'), 'layout', { nativeEvent: { layout: { height, width } } });
const load = (naturalWidth: number, naturalHeight: number) =>
  fireEvent(screen.UNSAFE_getByType('img' as never), 'load', {
    currentTarget: { naturalHeight, naturalWidth, style: {} },
  });

test.each<[string, CachedImageProps['resizeMode'], [number, number], [number, number]]>([
  ['that is square is loaded once', 'cover', [200, 200], [200, 200]],
  ['that is a little wider is loaded once', 'cover', [416, 400], [200, 200]],
  ['that is much wider is loaded again, wide enough', 'cover', [800, 400], [200, 400]],
  ['that is wholly visible is loaded once', 'contain', [800, 400], [100, 100]],
])('a picture %s', async (_case, resizeMode, [width, height], [first, last]) => {
  await render(<SizedImage aria-label="Shirt" resizeMode={resizeMode} source={{ uri: 'a.png' }} />);
  expect(screen.UNSAFE_queryByType('img' as never)).toBeNull();
  layOut(100, 200);
  expect(getPicture().src).toBe(`a.png?width=${first}`);
  load(width, height);
  expect(getPicture().src).toBe(`a.png?width=${last}`);
});

test('another picture in the same place is drawn, even while the last one is still being opened', async () => {
  const shows = new Map<string, (address: string) => void>();
  const open = (uri: string, show: (address: string) => void) => shows.set(uri, show);
  await render(<SizedImage aria-label="Shirt" open={open} source={{ uri: 'a.png' }} />);
  layOut(100, 200);
  await screen.rerender(<SizedImage aria-label="Shirt" open={open} source={{ uri: 'b.png' }} />);
  act(() => {
    shows.get('b.png?width=200')?.('kept b');
    shows.get('a.png?width=200')?.('kept a');
  });
  expect(getPicture().src).toBe('kept b');
});
