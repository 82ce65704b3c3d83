import { ensureSingleFlight } from './ensureSingleFlight';

/** Creates an operation that returns the number of its run, and fails every second time. */
function createOperation() {
  let runs = 0;
  return async () => {
    runs += 1;
    if (runs % 2 === 0) throw new Error(`run ${runs}`);
    return runs;
  };
}

test('callers share a run until it has ended', async () => {
  const call = ensureSingleFlight(createOperation());
  const first = call();
  expect(call()).toBe(first);
  // Called from the continuation, when the first run has only just ended.
  await expect(first.then(() => call())).rejects.toThrow('run 2');
  expect(await call()).toBe(3);
});

test('an operation that throws synchronously can be run again', async () => {
  const operation = jest.fn((): Promise<void> => {
    throw new Error('Refused');
  });
  const call = ensureSingleFlight(operation);
  await expect(call()).rejects.toThrow('Refused');
  await expect(call()).rejects.toThrow('Refused');
  expect(operation).toHaveBeenCalledTimes(2);
});

test('within `gapMs`, calls return the last outcome, or share the next run', async () => {
  jest.useFakeTimers();
  const operation = jest.fn(createOperation());
  const call = ensureSingleFlight(operation, { gapMs: 2000 });
  await call();
  expect(await call()).toBe(1);
  const outcomes = [call({ force: true }), call()].map((outcome) => outcome.catch(String));
  await jest.advanceTimersByTimeAsync(1999);
  expect(operation).toHaveBeenCalledTimes(1);
  await jest.advanceTimersByTimeAsync(1);
  expect(await Promise.all(outcomes)).toEqual(['Error: run 2', 'Error: run 2']);
  jest.useRealTimers();
});
