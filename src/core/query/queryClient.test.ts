import { recordedCalls } from '@platform/vendors/recordedCalls';
import { MutationObserver, onlineManager, QueryObserver } from '@tanstack/react-query';
import { getQueryData, queryClient } from './queryClient';

/** Returns the names and data of the failures that were reported since the last call. */
async function readReports() {
  await jest.advanceTimersByTimeAsync(0);
  return recordedCalls.splice(0).map(({ args: [report] }) => report);
}

beforeEach(() => {
  jest.useFakeTimers();
  recordedCalls.length = 0;
  jest.spyOn(console, 'error').mockImplementation();
});
afterEach(() => jest.useRealTimers());

test('a query with retries waits longer each time, and is reported once', async () => {
  const queryFn = jest.fn(async () => {
    throw new Error(`try ${queryFn.mock.calls.length}`);
  });
  const result = queryClient.fetchQuery({ queryKey: ['vosk', 'offers'], queryFn, retry: 3 }).catch(String);
  const attempts: number[] = [];
  for (const ms of [0, 1, 9_999, 1, 119_999, 1, 120_000]) {
    await jest.advanceTimersByTimeAsync(ms);
    attempts.push(queryFn.mock.calls.length);
  }
  expect(attempts).toEqual([1, 2, 2, 3, 3, 4, 4]);
  expect(await result).toBe('Error: try 4');
  expect(await readReports()).toEqual([
    expect.objectContaining({ tags: { name: 'vosk', transaction: 'vosk', type: 'vosk' } }),
  ]);
});

test('without a connection, a query fails immediately', async () => {
  onlineManager.setOnline(false);
  const queryFn = () => Promise.reject(new Error('Network Error'));
  await expect(queryClient.fetchQuery({ queryKey: ['vosk', 'tiers'], queryFn })).rejects.toThrow('Network');
  onlineManager.setOnline(true);
});

test('a response stays fresh for an hour', async () => {
  let fetches = 0;
  const queryFn = async () => {
    fetches += 1;
    return fetches;
  };
  const mountScreen = async () => {
    const observer = new QueryObserver(queryClient, { queryKey: [7, 'cart'], queryFn });
    const unsubscribe = observer.subscribe(() => undefined);
    await jest.advanceTimersByTimeAsync(0);
    unsubscribe();
  };
  await mountScreen();
  await jest.advanceTimersByTimeAsync(3_600_000 - 1);
  await mountScreen();
  expect(getQueryData([7, 'cart'])).toBe(1);
  expect(getQueryData([7])).toBeUndefined();
  await jest.advanceTimersByTimeAsync(1);
  await mountScreen();
  expect(getQueryData([7, 'cart'])).toBe(2);
});

test('a failed mutation is reported with its variables', async () => {
  const mutationFn = async () => {
    throw Object.assign(new Error('Refused'), { response: { status: 500 } });
  };
  const mutate = (mutationKey?: string[]) =>
    new MutationObserver<unknown, Error, unknown>(queryClient, { mutationFn, mutationKey }).mutate({
      size: 'M',
      password: 'S3cr',
    });
  await expect(mutate()).rejects.toThrow('Refused');
  await expect(mutate(['shopify', 'address'])).rejects.toThrow('Refused');
  const data = { response: { status: 500 }, variables: { size: 'M' } };
  expect(await readReports()).toEqual(
    ['unknown', 'shopify'].map((name) =>
      expect.objectContaining({
        tags: expect.objectContaining({ name }),
        contexts: expect.objectContaining({ data }),
      }),
    ),
  );
});
