import { env } from '@framework/env/env';
import { toLocalServiceUrl } from '@platform/network/localServiceUrl';
import { readCacheFile } from '@platform/storage/cacheFiles';
import { getAllKeys } from '@platform/storage/storage';
import { SESSION_HEADER } from '@services/core/testSessions';
import { connectApp } from '@services/testing/connectApp';
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Image } from 'expo-image';
import { removeExpiredImages } from './imageCache';
import { StoredImage } from './SizedImage';

const services = connectApp();
const originalFetch = globalThis.fetch;
globalThis.fetch = (url, options) =>
  originalFetch(url, { ...options, headers: { [SESSION_HEADER]: services.session } });

const cdnUrl = `https://${env.engagement.imageHost}`;

const getRendered = () => screen.UNSAFE_queryByType(Image)?.props.source?.uri;
const countRequests = async () =>
  (await services.getReceivedRequests()).filter(({ service }) => service === 'pictures').length;

async function show(uri: string) {
  await render(<StoredImage source={{ uri }} testID="picture" />);
  const layout = { height: 24, width: 24 };
  await fireEvent(screen.getByTestId('picture'), 'layout', { nativeEvent: { layout } });
}

test('an image of the CDN is requested once, and stored for two weeks', async () => {
  const now = Date.now();
  for (const _showing of [1, 2]) {
    await show(`${cdnUrl}/stamps/empty_24x24.png`);
    await waitFor(() => expect(getRendered()).toMatch(/^data:image\/png;base64,iVBORw0KGgo/));
    await screen.unmount();
  }
  expect(await countRequests()).toBe(1);
  await removeExpiredImages();
  await expect(readCacheFile('stamps/empty_24x24.png')).resolves.toBeDefined();
  jest.spyOn(Date, 'now').mockReturnValue(now + 15 * 24 * 3_600_000);
  await removeExpiredImages();
  await expect(readCacheFile('stamps/empty_24x24.png')).resolves.toBeUndefined();
  await expect(getAllKeys()).resolves.toEqual([]);
});

test('an image that is still being downloaded is not requested again', async () => {
  const release = await services.hold({ service: 'pictures' });
  await show(`${cdnUrl}/stamps/empty_24x24.png`);
  await waitFor(async () => expect(await countRequests()).toBe(1));
  await screen.unmount();
  await show(`${cdnUrl}/stamps/empty_24x24.png`);
  await release();
  await waitFor(() => expect(getRendered()).toMatch(/^data:/));
  expect(await countRequests()).toBe(1);
});

test.each(['https://elsewhere.test/a.png', `${cdnUrl}.elsewhere.test/a.png`, `${cdnUrl}/a/../b.png`])(
  '%s is rendered from its URL, and not stored',
  async (uri) => {
    await show(uri);
    expect(getRendered()).toBe(toLocalServiceUrl(uri));
    expect(await countRequests()).toBe(0);
  },
);

test('an image is shown even if the device has no space to store it', async () => {
  const consoleError = jest.spyOn(console, 'error').mockImplementation();
  jest.spyOn(IDBObjectStore.prototype, 'put').mockImplementation(() => {
    throw new Error('full');
  });
  await show(`${cdnUrl}/stamps/filled_24x24.png`);
  await waitFor(() => expect(getRendered()).toMatch(/^data:/));
  await waitFor(() =>
    expect(consoleError).toHaveBeenCalledWith(new Error('Writing file to cached resulted in error')),
  );
});
