import { readFileSync } from 'node:fs';
import { env } from '@framework/env/env';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Image } from 'expo-image';
import { StoredImage } from './SizedImage';

jest.mock('expo-image', () => ({ Image: () => null }));

const mockFetch = jest.spyOn(globalThis, 'fetch');
afterEach(() => mockFetch.mockReset());

const uri = `https://${env.engagement.imageHost}/looks/linen.jpg?w=200`;

const getView = () => screen.UNSAFE_getByType(Image);
const getUrl = (): string | undefined => getView().props.source?.uri;

async function renderImage() {
  render(<StoredImage source={{ uri }} />);
  fireEvent(getView(), 'layout', { nativeEvent: { layout: { height: 24, width: 24 } } });
  await waitFor(() => expect(getUrl()).toBeDefined());
}

test('an image is rendered from its file, and downloaded again if that has failed or the file is invalid', async () => {
  const expectImage = (content: string) =>
    expect(readFileSync(new URL(getUrl() ?? ''), 'utf8')).toBe(content);
  mockFetch.mockRejectedValueOnce(new Error('unexpected end of stream'));
  await renderImage();
  expect(getUrl()).toBe(uri);
  screen.unmount();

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
  expect(mockFetch).toHaveBeenCalledTimes(3);
});
