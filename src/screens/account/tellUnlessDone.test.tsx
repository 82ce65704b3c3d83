import { act, renderHook } from '@testing-library/react-native';
import { useLastToast } from '@/components/ui/showToast/showToast';
import { changeSession } from '@/core/session/session';
import { tellUnlessDone } from './tellUnlessDone';

test('a failure is told of, but not to those who have signed out meanwhile', async () => {
  const { result } = renderHook(useLastToast);
  const isDone = tellUnlessDone(Promise.resolve(undefined));
  changeSession();
  expect(await isDone).toBe(false);
  expect(result.current).toBeUndefined();

  await act(() => tellUnlessDone(Promise.resolve(undefined)));
  expect(result.current).toMatchObject({ type: 'error' });
});
