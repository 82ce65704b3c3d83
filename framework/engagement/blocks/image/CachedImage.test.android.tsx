import { readFileSync } from 'node:fs';
import { env } from '@framework/env/env';
import { deleteCacheFile, readCacheFile, writeCacheFile } from '@platform/storage/cacheFiles';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Image } from 'expo-image';
import { CachedImage } from './CachedImage';

jest.mock('expo-image', () => ({ Image: () => null }));

const mockFetch = jest.spyOn(globalThis, 'fetch');
afterEach(() => mockFetch.mockReset());

const uri = `https://${env.engagement.imageHost}/looks/linen.jpg?w=200`;

const getView = () => screen.UNSAFE_getByType(Image);
const getUrl = (): string | undefined => getView().props.source?.uri;

async function renderImage() {
  render(<CachedImage source={{ uri }} />);
  fireEvent(getView(), 'layout', { nativeEvent: { layout: { height: 24, width: 24 } } });
  await waitFor(() => expect(getUrl()).toBeDefined());
}

test('an image is rendered from its cached file, and downloaded again if the file is invalid', async () => {
  const expectImage = (content: string) =>
    expect(readFileSync(new URL(getUrl() ?? ''), 'utf8')).toBe(content);
  mockFetch.mockResolvedValueOnce(new Response('<p>Sign in to this network</p>'));
  await renderImage();
  expectImage('<p>Sign in to this network</p>');
  await act(async () => getView().props.onError());
  expect(getUrl()).toBe(uri);

  mockFetch.mockResolvedValueOnce(new Response('a picture'));
  for (const _time of ['first', 'second']) {
    screen.unmount();
    await renderImage();
    expectImage('a picture');
  }
  expect(mockFetch).toHaveBeenCalledTimes(2);
});

test('an image that an earlier version stored as a data URL is rendered from it', async () => {
  await writeCacheFile('looks/linen.jpg?w=200', 'data:image/jpg?w=200;base64,AAAA');
  await renderImage();
  expect(getUrl()).toBe('data:image/jpg?w=200;base64,AAAA');
  await deleteCacheFile('looks/linen.jpg?w=200');
});

test('an image whose download fails is rendered from its URL, and nothing is stored', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  mockFetch.mockRejectedValueOnce(new Error('unexpected end of stream'));
  await renderImage();
  expect(getUrl()).toBe(uri);
  await expect(readCacheFile('looks/linen.jpg?w=200')).resolves.toBeUndefined();
});
