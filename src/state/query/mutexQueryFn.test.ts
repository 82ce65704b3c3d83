import { recordedCalls } from '@platform/vendors/recordedCalls';
import { mutexQueryFn } from './mutexQueryFn';
import { removeQueries } from './removeQueries';

/** Creates a query whose calls the test resolves. */
function createQuery(queryKey: unknown[]) {
  const responses: ((value: string) => void)[] = [];
  const queryFn = (_context: object) => new Promise<string>((resolve) => void responses.push(resolve));
  return { responses, call: mutexQueryFn({ queryFn, queryKey }) };
}

test('simultaneous calls share a request', async () => {
  const { responses, call } = createQuery(['vosk', 'orders']);
  const both = [call({}), call({})];
  responses[0]?.('first');
  expect(await Promise.all(both)).toEqual(['first', 'first']);
  expect(responses).toHaveLength(1);
  expect(recordedCalls).toMatchObject([{ args: [{ message: '["vosk","orders"] request duplicated.' }] }]);
  call({});
  expect(responses).toHaveLength(2);
});

test('a call after a failure sends a new request', async () => {
  const queryFn = jest.fn().mockRejectedValueOnce(new Error('refused')).mockResolvedValue('second');
  const call = mutexQueryFn({ queryFn, queryKey: ['vosk', 'tiers'] });
  await expect(call({})).rejects.toThrow('refused');
  expect(await call({})).toBe('second');
});

test('each page of a list has its own request', () => {
  const { responses, call } = createQuery(['vosk', 'drawings']);
  for (const pageParam of ['', 'b', 'b']) call({ pageParam });
  expect(responses).toHaveLength(2);
});

test('a pending request is not shared with the next customer', async () => {
  const { responses, call } = createQuery(['vosk', 'customer']);
  const last = call({});
  await removeQueries(['vosk']);
  const next = call({});
  responses[0]?.('Ada');
  await last;
  // The end of the old call must not remove the new one.
  const joined = call({});
  responses[1]?.('Grace');
  expect(await Promise.all([next, joined])).toEqual(['Grace', 'Grace']);
});
