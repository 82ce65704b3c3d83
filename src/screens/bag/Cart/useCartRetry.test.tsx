import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { store } from '@/state/store';
import { useCartRetry } from './useCartRetry';

jest.useFakeTimers();

test('offers a retry while the app is still retrying automatically', async () => {
  const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;
  const { result } = await renderHook(useCartRetry, { wrapper });
  expect(result.current).toBe(false);
  await act(() => jest.advanceTimersByTimeAsync(30_000));
  expect(result.current).toBe(true);
});
