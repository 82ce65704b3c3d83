/** Reloads the module, like an app restart. */
function load(): typeof import('./env') {
  jest.resetModules();
  return require('./env');
}

test('the app starts in its default environment if the selected one no longer exists', () => {
  localStorage.setItem('corla-env-name', 'gone');
  const { env, envName, envs } = load();
  expect(envName).toBe('store');
  expect(env).toBe(envs.store);
});
