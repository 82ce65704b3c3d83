import { readFileSync } from 'node:fs';
import { env } from '@framework/env/env';
import { deleteCacheFile, readCacheFile, writeCacheFile } from '@platform/storage/cacheFiles';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Image } from 'expo-image';
import { CachedImage } from './CachedImage';

jest.mock('expo-image', () => ({ Image: () => null }));

const response = jest.spyOn(globalThis, 'fetch');
afterEach(() => response.mockReset());

const uri = `https://${env.engagement.imageHost}/looks/linen.jpg?w=200`;

const getView = () => screen.UNSAFE_getByType(Image);
const getUrl = (): string | undefined => getView().props.source?.uri;

async function show() {
  render(<CachedImage source={{ uri }} />);
  fireEvent(getView(), 'layout', { nativeEvent: { layout: { height: 24, width: 24 } } });
  await waitFor(() => expect(getUrl()).toBeDefined());
}

test('a phone renders an image from its own file, and downloads it again if the file is no image', async () => {
  const expectImage = (content: string) =>
    expect(readFileSync(new URL(getUrl() ?? ''), 'utf8')).toBe(content);
  response.mockResolvedValueOnce(new Response('<p>Sign in to this network</p>'));
  await show();
  expectImage('<p>Sign in to this network</p>');
  await act(async () => getView().props.onError());
  expect(getUrl()).toBe(uri);

  response.mockResolvedValueOnce(new Response('a picture'));
  for (const _time of ['first', 'second']) {
    screen.unmount();
    await show();
    expectImage('a picture');
  }
  expect(response).toHaveBeenCalledTimes(2);
});

test('an image that an earlier version stored as a data URL is rendered from it', async () => {
  await writeCacheFile('looks/linen.jpg?w=200', 'data:image/jpg?w=200;base64,AAAA');
  await show();
  expect(getUrl()).toBe('data:image/jpg?w=200;base64,AAAA');
  await deleteCacheFile('looks/linen.jpg?w=200');
});

test('an image whose download fails is rendered from its URL, and nothing is stored', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  response.mockRejectedValueOnce(new Error('unexpected end of stream'));
  await show();
  expect(getUrl()).toBe(uri);
  await expect(readCacheFile('looks/linen.jpg?w=200')).resolves.toBeUndefined();
});
