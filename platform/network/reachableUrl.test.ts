import deployment from '@deployment';
import { toReachableUrl } from './reachableUrl';

test('a public address leads to its local service, with a query alone, too, and another host to none', () => {
  const site = 'https://www.corla.test';
  const local = deployment.browser.servedLocally[site];
  expect(local).toMatch(/localhost/);
  expect(toReachableUrl(`${site}?utm_source=mail`)).toBe(`${local}?utm_source=mail`);
  expect(toReachableUrl(`${site}.example/`)).toBe(`${site}.example/`);
});
