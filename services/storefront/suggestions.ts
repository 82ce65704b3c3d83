import { type Service, sendJson, sendStatus } from '@services/core/service';
import { describeProduct, getTitle } from '@services/seed/descriptions';
import { detectLanguage, searchByText } from '@services/seed/textSearch';
import { getListedProducts, getStoreForSession, stores } from './store';

const PATH = '/search/suggest.json';
const LIMIT = 10;

const shops = stores.filter(({ kind }) => kind === 'shop');

/** Fakes the shops' web sites, which suggest products while a search text is typed. */
export const suggestions: Service = {
  name: 'suggestions',
  hosts: shops.map(({ host }) => host),
  paths: [PATH],
  handle({ host, session, url }, response) {
    const shop = shops.find((candidate) => candidate.host === host);
    if (!shop) return sendStatus(response, 404);
    const query = url.searchParams.get('q') ?? '';
    const products = getListedProducts(getStoreForSession(session, shop));
    const matches = query ? searchByText(products, query).slice(0, LIMIT) : [];
    const toSuggestion = (product: (typeof matches)[number]) => ({
      id: shop.firstId + product.number,
      handle: product.handle,
      title: getTitle(product, detectLanguage(query)),
      body: describeProduct(product, detectLanguage(query)).text,
    });
    sendJson(response, { resources: { results: { products: matches.map(toSuggestion) } } });
  },
};
