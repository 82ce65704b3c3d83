import dns from 'node:dns';

// Makes Node.js treat every name under "localhost" as this machine, as browsers do.
const lookup = dns.lookup;
dns.lookup = ((name: string, ...rest: unknown[]) =>
  Reflect.apply(lookup, dns, [name.endsWith('.localhost') ? 'localhost' : name, ...rest])) as typeof lookup;
