import dns from 'node:dns';

// Browsers take every name under "localhost" for this machine; Node.js asks a name server.
const lookup = dns.lookup;
dns.lookup = ((name: string, ...rest: unknown[]) =>
  Reflect.apply(lookup, dns, [name.endsWith('.localhost') ? 'localhost' : name, ...rest])) as typeof lookup;
