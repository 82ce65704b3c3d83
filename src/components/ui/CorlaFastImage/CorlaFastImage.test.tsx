/*
 * Renders the component with an image on the configured CDN host and checks which URL reaches the
 * `Image` of expo-image, depending on the view's style and the file's name.
 */
import { content } from '@framework/env/env';
import { render, screen } from '@testing-library/react-native';
import { Image } from 'expo-image';
import { PixelRatio } from 'react-native';
import { CorlaFastImage } from './CorlaFastImage';

const cdn = (path: string) => `https://${content.imageCdnHost}/${path}`;

test.each([
  [
    'a view with a fixed size requests a resized copy',
    'a.png',
    { height: 48, width: 80 },
    'a_160x96_crop_center.png',
  ],
  ['the URL of a resized copy is unchanged', 'a_90x90.png', { height: 48, width: 80 }, 'a_90x90.png'],
  ['a view without a size requests the full-size image', 'a.png', { width: '100%' } as const, 'a.png'],
])('%s', async (_case, file, style, expectedFile) => {
  // Fixes the pixel density, so that a view of 80 by 48 needs a copy of 160x96 pixels.
  jest.spyOn(PixelRatio, 'get').mockReturnValue(2);
  await render(<CorlaFastImage source={{ uri: cdn(file) }} style={style} />);
  // The slash pins the start of the file name, while anything may follow the name, such as a
  // query.
  expect(screen.UNSAFE_getByType(Image).props.source).toHaveProperty(
    'uri',
    expect.stringContaining(`/${expectedFile}`),
  );
});
