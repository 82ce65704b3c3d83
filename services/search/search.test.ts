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

async function ask(
  path: string,
  parameters: Record<string, string>,
  region: RegionCode = 'US',
): Promise<Response> {
  const apiKey = localSettings(0)[`SEARCHANISE_API_KEY_${region}`] ?? '';
  const query = new URLSearchParams({ apiKey, output: 'json', items: 'true', ...parameters });
  return (await services.ask(`${services.at('search')}${path}?${query}`)).json();
}

test('each value of a filter has the number of products that it leaves', async () => {
  const { facets } = await ask('/search', { q: 'runner', facets: 'true' });
  const [vendor] = facets.find(({ attribute }) => attribute === 'vendor')?.buckets ?? [];
  expect(vendor?.count).toBeGreaterThan(0);
  const narrower = await ask('/search', { q: 'runner', 'restrictBy[vendor]': vendor?.value ?? '' });
  expect(narrower.totalItems).toBe(vendor?.count);
});

test('Japanese words are found inside a title, in full-width and half-width letters', async () => {
  const found = await ask('/search', { q: 'ﾊﾞｯｸﾞ' }, 'JP');
  expect(found.totalItems).toBeGreaterThan(10);
  expect(found.items[0]?.title).toContain('バッグ');
  const asked = { q: 'スニーカー', categories: 'true', suggestions: 'true' };
  const suggested = await ask('/getresults', asked, 'JP');
  expect(suggested.suggestions).toContain('メンズ スニーカー');
  expect(suggested.categories[0]?.title).toBe('メンズ スニーカー');
});

test('a store with an unknown key gets no results', async () => {
  expect(await ask('/search', { q: 'runner', apiKey: 'none' })).toEqual({ error: 'INVALID_API_KEY' });
});
