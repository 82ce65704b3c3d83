import { act, renderHook } from '@testing-library/react-native';
import { AppState } from 'react-native';
import type { PermissionAccessor } from './permissions';
import { usePermission } from './usePermission';

test('the status updates after a change in the device’s settings', async () => {
  const accessor = {
    check: jest.fn<ReturnType<PermissionAccessor['check']>, []>().mockResolvedValue('denied'),
    request: async () => 'granted' as const,
  };
  const addEventListener = jest.spyOn(AppState, 'addEventListener');
  const remove = jest.fn();
  addEventListener.mockReturnValue({ remove });
  const { result, unmount } = renderHook(() => usePermission(accessor));
  await act(async () => {});
  expect(result.current[0]).toBe('denied');
  expect(await act(() => result.current[1]())).toBe('granted');
  expect(result.current[0]).toBe('granted');

  accessor.check.mockResolvedValue('blocked');
  const [, onChange] = addEventListener.mock.lastCall ?? [];
  await act(async () => onChange?.('active'));
  expect(result.current[0]).toBe('blocked');
  unmount();
  expect(remove).toHaveBeenCalledTimes(1);
});
