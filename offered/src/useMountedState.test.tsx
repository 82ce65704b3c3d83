import { act, renderHook } from '@testing-library/react-native';
import { useMountedState } from './useMountedState';

test('state does not change after its screen has closed', async () => {
  const mountedRef = { current: true };
  const { result } = await renderHook(() => useMountedState(mountedRef)('first'));
  await act(() => result.current[1]('second'));
  mountedRef.current = false;
  await act(() => result.current[1]('late'));
  expect(result.current[0]).toBe('second');
});
