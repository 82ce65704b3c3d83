import { runInNewContext } from 'node:vm';
import { keepOff } from './keepOff';

/** Where a script runs, as a phone's web view runs it. */
function listPlaces(script: string): string[] {
  const kept = keepOff(['shop.test', 'id.test'], script);
  return ['news.test', 'myshop.test', 'shop.test', 'account.shop.test', 'id.test.'].filter((hostname) => {
    const page = { location: { hostname }, ran: false };
    try {
      runInNewContext(`(function() {\n${kept};\n})();`, page);
    } catch {
      // The page goes on.
    }
    return page.ran;
  });
}

const elsewhere = ['news.test', 'myshop.test'];

test.each([
  ['ran = true', elsewhere],
  ['if (!ran) { ran = true; return } // done', elsewhere],
  ['run(); function run() { ran = true } function location() {}', elsewhere],
  ['} ran = true; {', []],
  ['}})(); ran = true; (function() { if (true) {', []],
  ['} ran = true; /*', []],
])('"%s" runs on %j', (script, places) => {
  expect(listPlaces(script)).toEqual(places);
});
