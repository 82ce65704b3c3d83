/*
 * Checks the replacement of origins against the deployment's own table.
 */
import deployment from '@deployment';
import { toLocalServiceUrl } from './localServiceUrl';

test('replaces public URLs by those of local services, and leaves other hosts unchanged', () => {
  const site = 'https://www.corla.test';
  const local = deployment.browser.localUrls[site];
  expect(local).toMatch(/localhost/);
  expect(toLocalServiceUrl(`${site}?utm_source=mail`)).toBe(`${local}?utm_source=mail`);
  // The matched origin includes `.example`, so it has no entry although it begins with the site's
  // URL.
  expect(toLocalServiceUrl(`${site}.example/`)).toBe(`${site}.example/`);
});
