/** Returns the reason why a call rejects. If it resolves, the test fails. */
export const getFailure = (call: Promise<unknown>): Promise<unknown> =>
  call.then(
    () => Promise.reject(new Error('It should have failed.')),
    (error) => error,
  );
