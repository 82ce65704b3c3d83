import { act, renderHook, screen } from '@testing-library/react-native';
import { openScreen } from '@tests/harness/openScreen';
import { openDeepLink } from '@/navigation/testing/browserWindow';
import { useRefetchOnResume } from './useRefetchOnResume';

test.each([
  ['account/address-book', 'customerAccount', 'FetchSavedAddresses', 'Add A New Address'],
  ['id/exclusiveContent', 'vosk', 'xclusiveContent', 'How a Clog Is Carved'],
  ['id/offer/20101', 'vosk', 'query offer(', 'Spring Preview'],
])('%s loads automatically after two busy responses', async (path, service, match, text) => {
  jest.spyOn(console, 'error').mockImplementation();
  const { services } = await openScreen('/shop', 'june');
  await services.intercept({ service, match, status: 503, times: 2 });
  await openDeepLink(`corla://${path}`);
  await screen.findByText('Oops');
  await screen.findByText(text, {}, { timeout: 20_000 });
});

test('after a success, the next failure is retried as soon as the first one', async () => {
  jest.useFakeTimers();
  const refetch = jest.fn();
  const { rerender } = await renderHook((failure?: Error) => useRefetchOnResume(true, refetch, failure), {});
  for (const failure of [new Error('1'), new Error('2'), undefined, new Error('3')]) await rerender(failure);
  await act(() => jest.advanceTimersByTimeAsync(5000));
  jest.useRealTimers();
  expect(refetch).toHaveBeenCalledTimes(1);
});
