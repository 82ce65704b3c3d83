import { createDeployment } from './deployment';
import { createIntentFilters } from './intentFilters';

const filters = createIntentFilters(createDeployment({}).deployment.envs.store);

type Data = { scheme?: string; host?: string; path?: string; pathPrefix?: string; pathPattern?: string };

/** Matches URLs like Android: any scheme with any host, and with any path if the filter has paths. */
function opensApp(url: string): boolean {
  const { protocol, hostname } = new URL(url);
  // `URL` would add a slash if there is no path.
  const [, pathname] = /^[^/]+\/\/[^/?#]*([^?#]*)/.exec(url) ?? [];
  return filters.some(({ data }: { data: Data[] }) => {
    const paths = data.filter((row) => !row.scheme && !row.host);
    return (
      data.some(({ scheme }) => `${scheme}:` === protocol) &&
      data.some(({ host }) => host === hostname) &&
      (paths.length === 0 ||
        paths.some(
          ({ path, pathPrefix, pathPattern }) =>
            pathname === path ||
            (pathPrefix && pathname?.startsWith(pathPrefix)) ||
            (pathPattern && new RegExp(`^${pathPattern}$`).test(pathname ?? '')),
        ))
    );
  });
}

test.each([
  ['http://www-us.localhost/', true],
  ['http://www-us.localhost', true],
  ['http://www-us.localhost?utm_source=mail', true],
  ['http://www-us.localhost/products/linen-shirt?variant=1', true],
  ['http://shop-jp.localhost/collections/sale/products/tee', true],
  ['http://www-gb.localhost/pages/corla-app?target=%2Fid%2Fqr', true],
  ['http://shop-us.localhost/9005/invoices/abc', true],
  ['http://www-us.localhost/_t/c/abc', false],
  ['http://www-us.localhost/checkouts/cn/abc', false],
  ['http://example.test/products/linen-shirt', false],
  ['shop.9005.app://callback?code=c&state=s', true],
  ['shop.1.app://callback?code=c&state=s', false],
])('%s opens the app: %s', (url, expected) => {
  expect(opensApp(url)).toBe(expected);
});
