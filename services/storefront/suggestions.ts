import { type Service, sendJson, sendNothing } from '@services/core/service';
import { sessionIdOf } from '@services/core/steering';
import { describe, titleOf } from '@services/seed/descriptions';
import { findByWords, languageOf } from '@services/seed/words';
import { asSeenBy, openProducts, stores } from './store';

const PATH = '/search/suggest.json';
const LIMIT = 10;

const shops = stores.filter(({ kind }) => kind === 'shop');

/** Fakes the shops' web sites, which suggest products while a search text is typed. */
export const suggestions: Service = {
  name: 'suggestions',
  hosts: shops.map(({ host }) => host),
  paths: [PATH],
  handle({ headers, host, url }, response) {
    const shop = shops.find((candidate) => candidate.host === host);
    if (!shop) return sendNothing(response, 404);
    const query = url.searchParams.get('q') ?? '';
    const products = openProducts(asSeenBy(sessionIdOf(headers), shop));
    const found = query ? findByWords(products, query).slice(0, LIMIT) : [];
    const toSuggestion = (product: (typeof found)[number]) => ({
      id: shop.firstId + product.number,
      handle: product.handle,
      title: titleOf(product, languageOf(query)),
      body: describe(product, languageOf(query)).text,
    });
    sendJson(response, { resources: { results: { products: found.map(toSuggestion) } } });
  },
};
