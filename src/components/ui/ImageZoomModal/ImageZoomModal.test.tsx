/*
 * Tests when the zoom modal opens, which image it loads, what it shows meanwhile, and how it
 * closes. The image cases go through `expectImage`, after they have filled the record of loaded
 * images or the file cache that the modal's choice depends on. That record lives in a module, so
 * its entries outlast a single test here.
 */
import { content, env } from '@framework/env/env';
import { CachedImage } from '@platform/media/cachedImage';
import { writeCacheFile } from '@platform/storage/cacheFiles';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { PixelRatio } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { recordLoadedImage } from '@/components/ui/CorlaFastImage/loadedImages';
import { Modal } from '@/components/ui/Modal';
import { ImageZoomModal } from './ImageZoomModal';

/**
 * With initial metrics, `SafeAreaProvider` renders its children at once. Otherwise it would wait
 * for a native measurement that doesn't come in a test.
 */
const metrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 47, right: 0, bottom: 34, left: 0 },
};

const isModalOpen = () => screen.UNSAFE_queryByType(Modal) !== null;

test.each([undefined, '', 'https://images.corla.test/a/Transparent Gradient.png?v=2'])(
  'does not open for the URL "%s"',
  async (url) => {
    await render(<ImageZoomModal isOpen setOpen={jest.fn()} url={url} />);
    expect(isModalOpen()).toBe(false);
  },
);

/**
 * Renders the open modal for a URL and compares the image's source and placeholder with the
 * expected ones.
 */
async function expectImage(url: string, expected: { placeholder?: string; source: string }) {
  await render(
    <SafeAreaProvider initialMetrics={metrics}>
      <ImageZoomModal isOpen setOpen={jest.fn()} url={url} />
    </SafeAreaProvider>,
  );
  // Retries until the image exists and has the expected props, since the query throws while there
  // is no image.
  await waitFor(() => {
    const { placeholder, source } = screen.UNSAFE_getByType(CachedImage).props;
    expect({ placeholder: placeholder?.uri, source: source.uri }).toEqual(expected);
  });
}

// A name that already has a size is requested as it is, while a name without one gets the size
// suffix of a large copy.
test.each([
  ['a_800x800.jpg', 'a_800x800.jpg'],
  ['b.jpg', 'b_4512x4512.jpg'],
])('the image "%s" is loaded from a URL that exists', async (name, expected) => {
  jest.spyOn(PixelRatio, 'get').mockReturnValue(2);
  const getUrl = (file: string) => `https://${content.imageCdnHost}/${file}`;
  // Only "b.jpg" has a thumbnail on record, so only that case expects a placeholder.
  recordLoadedImage(getUrl('b_96x96_crop_center.jpg'));
  const placeholder = name === 'b.jpg' ? getUrl('b_96x96_crop_center.jpg') : undefined;
  await expectImage(getUrl(name), { placeholder, source: getUrl(expected) });
});

test('a post’s image is shown from the device, and downloaded again only if there is a larger copy', async () => {
  const [folder, data] = [`https://${env.engagement.imageHost}/looks`, 'data:image/png;base64,AA=='];
  recordLoadedImage(`${folder}/linen_96x96.png`);
  // Both thumbnails are in the file cache, but only linen's was recorded as loaded. The wool URL
  // names the cached copy itself, so the device's data serves as the source too. The linen URL
  // names the full-size image, so the cached thumbnail is just the placeholder for a larger
  // download.
  for (const name of ['linen_96x96.png', 'wool_96x96.png']) await writeCacheFile(`looks/${name}`, data);
  await expectImage(`${folder}/wool_96x96.png`, { placeholder: data, source: data });
  // Removes the first modal, so that the next check can't find its image.
  screen.unmount();
  await expectImage(`${folder}/linen.png`, { placeholder: data, source: `${folder}/linen_4512x4512.png` });
});

test('the close button and the system’s back button both close the modal', async () => {
  const setOpen = jest.fn();
  await render(
    <SafeAreaProvider initialMetrics={metrics}>
      <ImageZoomModal isOpen setOpen={setOpen} url="https://images.corla.test/coat.png" />
    </SafeAreaProvider>,
  );
  // The image view is loaded with the modal.
  await act(async () => undefined);
  expect(isModalOpen()).toBe(true);
  fireEvent.press(screen.getByRole('button', { name: 'Close Button' }));
  fireEvent(screen.UNSAFE_getByType(Modal), 'requestClose');
  // `isOpen` stays true because `setOpen` is a mock, so one render can receive both events, and
  // each must ask to close exactly once.
  expect(setOpen.mock.calls).toEqual([[false], [false]]);
});
