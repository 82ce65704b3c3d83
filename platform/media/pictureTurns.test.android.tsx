/*
 * Checks on Android that an error event which only stems from the placeholder neither reaches
 * `onError` nor costs the picture its place among those that wait.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Image } from 'expo-image';
import { CachedImage } from './cachedImage';
import { InTurn } from './pictureTurns';

jest.mock('expo-image', () => ({ Image: () => null }));

test('a picture that waits with a placeholder has not failed, and still has its turn', async () => {
  const onError = jest.fn();
  const source = { uri: 'https://next' };
  render(
    <InTurn isOnShow={false}>
      <CachedImage onError={onError} placeholder={{ uri: 'https://small' }} source={source} />
    </InTurn>,
  );
  const getView = () => screen.UNSAFE_getByType(Image);
  // The package does so for a view with nothing but a placeholder.
  act(() => getView().props.onError({ error: 'Received null model' }));
  expect(onError).not.toHaveBeenCalled();
  // The part is not on show, so its picture begins only after the 100 ms timer of `planNext`. Real
  // timers run here, and 300 ms leave room for it.
  await act(() => new Promise((resolve) => setTimeout(resolve, 300)));
  expect(getView().props.source).toBe(source);
});
