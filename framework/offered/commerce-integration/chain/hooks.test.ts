import { fail, ok } from '@framework/results/results';
import { buildHookedDataSourceFn } from './hooks';

test('the caller gets the failure of the call even if the failure hook fails too', async () => {
  const refusal = { errors: [{ message: 'refused' }] };
  const run = buildHookedDataSourceFn({
    mapInputFn: async () => ok({}),
    send: async () => 'response',
    mapOutputFn: async () => fail(refusal),
    onFailure: () => Promise.reject(new Error('The storage is full.')),
  })();
  await expect(run(undefined)).rejects.toBe(refusal);
});
