import { localSettings } from '@config/local';
import type { RegionCode } from '@framework/env/config';
import { connectServices } from '@services/testing/connectServices';

const services = connectServices();

type Response = {
  totalItems: number;
  items: { product_id: string; title: string }[];
  facets: { attribute: string; buckets: { value: string; count: number }[] }[];
  suggestions: string[];
  categories: { title: string }[];
};

async function search(
  path: string,
  parameters: Record<string, string>,
  region: RegionCode = 'US',
): Promise<Response> {
  const apiKey = localSettings(0)[`SEARCHANISE_API_KEY_${region}`] ?? '';
  const query = new URLSearchParams({ apiKey, output: 'json', items: 'true', ...parameters });
  return (await services.fetch(`${services.getUrl('search')}${path}?${query}`)).json();
}

test('each filter value has the number of products that match it', async () => {
  const { facets } = await search('/search', { q: 'runner', facets: 'true' });
  const [vendor] = facets.find(({ attribute }) => attribute === 'vendor')?.buckets ?? [];
  expect(vendor?.count).toBeGreaterThan(0);
  const narrowed = await search('/search', { q: 'runner', 'restrictBy[vendor]': vendor?.value ?? '' });
  expect(narrowed.totalItems).toBe(vendor?.count);
});

test('Japanese words are found inside a title, in full-width and half-width letters', async () => {
  const result = await search('/search', { q: 'ﾊﾞｯｸﾞ' }, 'JP');
  expect(result.totalItems).toBeGreaterThan(10);
  expect(result.items[0]?.title).toContain('バッグ');
  const params = { q: 'スニーカー', categories: 'true', suggestions: 'true' };
  const suggested = await search('/getresults', params, 'JP');
  expect(suggested.suggestions).toContain('メンズ スニーカー');
  expect(suggested.categories[0]?.title).toBe('メンズ スニーカー');
});

test('an unknown API key returns an error', async () => {
  expect(await search('/search', { q: 'runner', apiKey: 'none' })).toEqual({ error: 'INVALID_API_KEY' });
});
