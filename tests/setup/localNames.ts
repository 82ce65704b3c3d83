import dns from 'node:dns';

// Makes Node.js treat every name under "localhost" as this machine, as browsers do.
const lookup = dns.lookup;
dns.lookup = ((name: string, ...args: unknown[]) =>
  Reflect.apply(lookup, dns, [name.endsWith('.localhost') ? 'localhost' : name, ...args])) as typeof lookup;
