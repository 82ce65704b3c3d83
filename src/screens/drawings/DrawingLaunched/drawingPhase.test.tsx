import { act, renderHook } from '@testing-library/react-native';
import { toISOString } from '@/core/dates/operations';
import { useDrawingPhase, useRefetchAfterPhaseChange } from './drawingPhase';

const NOW = Date.UTC(2030, 0, 1);
const WEEK = 7 * 24 * 60 * 60_000;

test('the phase of a visible drawing changes exactly at its start and at its end', async () => {
  jest.useFakeTimers({ now: NOW });
  const drawing = { startAt: toISOString(NOW + 1000), endAt: toISOString(NOW + 5 * WEEK) };
  const { result } = await renderHook(() => useDrawingPhase(drawing));
  const advance = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  await advance(999);
  expect(result.current).toBe('upcoming');
  await advance(1);
  expect(result.current).toBe('started');
  await advance(5 * WEEK - 1001);
  expect(result.current).toBe('started');
  await advance(1);
  expect(result.current).toBe('ended');
});

test('visible drawings are refetched once within half a minute after a start or an end', async () => {
  jest.useFakeTimers({ now: NOW });
  const data = { startAt: toISOString(NOW + 60_000), endAt: toISOString(NOW + WEEK) };
  const otherDrawing = { startAt: null, endAt: data.endAt };
  const refetch = jest.fn();
  const { rerender } = await renderHook(
    (dataUpdatedAt: number) => useRefetchAfterPhaseChange({ dataUpdatedAt, refetch }, [data, otherDrawing]),
    {
      initialProps: NOW,
    },
  );
  const advance = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  await advance(59_999);
  expect(refetch).toHaveBeenCalledTimes(0);
  await advance(30_001);
  expect(refetch).toHaveBeenCalledTimes(1);
  await rerender(Date.now());
  await advance(WEEK - 90_001);
  expect(refetch).toHaveBeenCalledTimes(1);
  // The response is lost.
  await advance(60_000);
  expect(refetch).toHaveBeenCalledTimes(2);
});
