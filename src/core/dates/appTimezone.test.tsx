/*
 * Checks that a mounted hook picks up a new device zone once stale data is refetched, with no
 * rerender by the test itself.
 */
import { act, renderHook } from '@testing-library/react-native';
import { refetchStaleData } from '@/core/query/resume';
import { formatWithTimezone, useAppTimezone } from './appTimezone';

test('visible times update when the device changes its time zone', async () => {
  // Read before the spy is installed, because the mock returns these options with just the zone
  // replaced.
  const options = Intl.DateTimeFormat().resolvedOptions();
  const resolvedOptions = jest.spyOn(Intl.DateTimeFormat.prototype, 'resolvedOptions');
  const setTimeZone = (timeZone: string) => resolvedOptions.mockReturnValue({ ...options, timeZone });
  setTimeZone('Europe/London');
  const { result } = await renderHook(() => formatWithTimezone('2026-01-05T10:00:00Z', useAppTimezone()));
  expect(result.current).toBe('January 5, 10:00 AM GMT');
  setTimeZone('Asia/Tokyo');
  await act(async () => refetchStaleData());
  // Tokyo is nine hours ahead of UTC.
  expect(result.current).toBe('January 5, 7:00 PM GMT+9');
});
