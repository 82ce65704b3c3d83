// A timer that is left when the tests have ended doesn't keep their process running. While a test runs, its timeout
// does.
for (const name of ['setTimeout', 'setInterval'] as const) {
  const start = new Proxy(globalThis[name], { apply: (...call) => Reflect.apply(...call).unref() });
  Object.assign(globalThis, { [name]: start });
}
