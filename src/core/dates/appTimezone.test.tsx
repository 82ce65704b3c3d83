import { act, renderHook } from '@testing-library/react-native';
import { triggerResume } from '@/core/query/resume';
import { formatWithTimezone, useAppTimezone } from './appTimezone';

test('after a flight, a visible time is that of the new zone', async () => {
  const options = Intl.DateTimeFormat().resolvedOptions();
  const phone = jest.spyOn(Intl.DateTimeFormat.prototype, 'resolvedOptions');
  const moveTo = (timeZone: string) => phone.mockReturnValue({ ...options, timeZone });
  moveTo('Europe/London');
  const { result } = await renderHook(() => formatWithTimezone('2026-01-05T10:00:00Z', useAppTimezone()));
  expect(result.current).toBe('January 5, 10:00 AM GMT');
  moveTo('Asia/Tokyo');
  await act(async () => triggerResume());
  expect(result.current).toBe('January 5, 7:00 PM GMT+9');
});
