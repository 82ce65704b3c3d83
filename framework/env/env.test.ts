/** Loads the module as at a start of the app. */
function load(): typeof import('./env') {
  jest.resetModules();
  return require('./env');
}

test('the app starts in an environment that it has, whatever the device was switched to', () => {
  localStorage.setItem('corla-env-name', 'gone');
  const { env, envName, envs } = load();
  expect(envName).toBe('store');
  expect(env).toBe(envs.store);
});

test('a build without the native module says so at once', () => {
  jest.doMock('@platform/nativeEnvironment', () => ({ nativeEnvironment: undefined }));
  expect(load).toThrow("doesn't seem to be linked");
});
