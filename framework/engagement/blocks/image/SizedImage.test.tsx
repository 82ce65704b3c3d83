import { registerFeedHandlers } from '@framework/engagement/feedHandlers';
import type { CachedImageProps } from '@platform/media/cachedImage.types';
import { fireEvent, render, screen } from '@testing-library/react-native';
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
