/** Returns the reason why a call fails. A call that succeeds fails the test. */
export const failureOf = (call: Promise<unknown>): Promise<unknown> =>
  call.then(
    () => Promise.reject(new Error('It should have failed.')),
    (error) => error,
  );
