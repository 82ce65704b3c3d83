/*
 * Checks which URLs are mapped to the deployment's local services.
 */
import deployment from '@deployment';
import { toReachableUrl } from './reachableUrl';

test('a public URL maps to its local service, even with only a query, and another host to none', () => {
  const site = 'https://www.corla.test';
  const local = deployment.browser.servedLocally[site];
  expect(local).toMatch(/localhost/);
  expect(toReachableUrl(`${site}?utm_source=mail`)).toBe(`${local}?utm_source=mail`);
  // This host merely begins with the site's URL, so comparing prefixes alone would replace it by
  // mistake.
  expect(toReachableUrl(`${site}.example/`)).toBe(`${site}.example/`);
});
