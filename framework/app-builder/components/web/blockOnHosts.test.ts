import { runInNewContext } from 'node:vm';
import { blockOnHosts } from './blockOnHosts';

/** Returns the hosts on which a wrapped script still runs. Runs the script as a phone's web view does. */
function listHosts(script: string): string[] {
  const wrapped = blockOnHosts(['shop.test', 'id.test'], script);
  return ['news.test', 'myshop.test', 'shop.test', 'account.shop.test', 'id.test.'].filter((hostname) => {
    const page = { location: { hostname }, ran: false };
    try {
      runInNewContext(`(function() {\n${wrapped};\n})();`, page);
    } catch {
      // An error in the script does not stop the page.
    }
    return page.ran;
  });
}

const otherHosts = ['news.test', 'myshop.test'];

test.each([
  ['ran = true', otherHosts],
  ['if (!ran) { ran = true; return } // done', otherHosts],
  ['run(); function run() { ran = true } function location() {}', otherHosts],
  ['} ran = true; {', []],
  ['}})(); ran = true; (function() { if (true) {', []],
  ['} ran = true; /*', []],
])('the script "%s" runs only on %j', (script, hosts) => {
  expect(listHosts(script)).toEqual(hosts);
});
