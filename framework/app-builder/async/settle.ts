import { fail, ok, type Result } from '@framework/results/results';

/** Runs a call, and passes on its outcome, unless the returned function is called first. */
export function settle<R>(call: () => R | Promise<R>, onEnd: (result: Result<R>) => void): () => void {
  let isCanceled = false;
  const end = (result: Result<R>) => {
    if (!isCanceled) onEnd(result);
  };
  // The async function turns a synchronous error into a rejection.
  const run = async () => call();
  run().then(
    (value) => end(ok(value)),
    (error) => end(fail(error)),
  );
  return () => {
    isCanceled = true;
  };
}
