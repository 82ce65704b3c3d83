import dns from 'node:dns';

/* Changes of Node.js that all tests without a browser need. */

// Treats every name under "localhost" as this machine, as browsers do.
const lookup = dns.lookup;
dns.lookup = ((name: string, ...args: unknown[]) =>
  Reflect.apply(lookup, dns, [name.endsWith('.localhost') ? 'localhost' : name, ...args])) as typeof lookup;

// A timer that is left when the tests have ended doesn't keep their process running. While a test runs, its timeout
// does.
for (const name of ['setTimeout', 'setInterval'] as const) {
  const start = new Proxy(globalThis[name], { apply: (...call) => Reflect.apply(...call).unref() });
  Object.assign(globalThis, { [name]: start });
}
