import type { Product } from './catalogue';
import { hashOf } from './chance';
import { collections } from './collections';
import { titleOf } from './descriptions';
import { typeOf } from './goods';

/** Full-width and half-width, accented and plain, large and small letters are the same to a search. */
const fold = (text: string) =>
  text
    .normalize('NFKD')
    .replace(/[\u0300-\u036f'’]/g, '')
    .normalize('NFC')
    .toLowerCase();

const wordsOf = (text: string): string[] =>
  fold(text)
    .split(/[^\p{L}\p{N}]+/u)
    .filter(Boolean);

const JAPANESE = /[\p{Script=Hiragana}\p{Script=Katakana}\p{Script=Han}]/u;

export const isJapanese = (text: string) => JAPANESE.test(text);

/** Whoever types Japanese reads Japanese. */
export const languageOf = (query: string): 'en' | 'ja' => (isJapanese(query) ? 'ja' : 'en');

/** Latin words are typed from their start; Japanese ones stand without blanks, so they are looked for anywhere. */
const begins = (own: string, asked: string) =>
  isJapanese(asked) ? own.includes(asked) : own.startsWith(asked);

export const matchesText = (text: string, query: string): boolean => {
  const own = wordsOf(text);
  const asked = wordsOf(query);
  return asked.length > 0 && asked.every((word) => own.some((candidate) => begins(candidate, word)));
};

const shelves = new Map<Product, string>();
for (const { products, title } of collections) {
  for (const product of products) shelves.set(product, [shelves.get(product), ...title].join(' '));
}

/** What a product is found by, the most telling first: its name, its maker and type, the shelves it stands on. */
const fieldsOf = (product: Product): readonly string[][] =>
  [
    `${titleOf(product, 'en')} ${titleOf(product, 'ja')}`,
    `${product.brand.name} ${typeOf(product)}`,
    shelves.get(product) ?? '',
  ].map(wordsOf);

const known = new Map<Product, readonly string[][]>();

function fieldsFor(product: Product): readonly string[][] {
  const fields = known.get(product) ?? fieldsOf(product);
  known.set(product, fields);
  return fields;
}

/**
 * The products in which every word of the query is found, those first whose own name holds them. Without a query it is
 * all of them; an emoji alone is found nowhere.
 */
export function findByWords(products: Iterable<Product>, query: string): Product[] {
  const asked = wordsOf(query);
  if (!asked.length && query.trim()) return [];
  return [...products]
    .map((product) => {
      const fields = fieldsFor(product);
      const places = asked.map((word) =>
        fields.findIndex((own) => own.some((candidate) => begins(candidate, word))),
      );
      return {
        product,
        isFound: !places.includes(-1),
        distance: places.reduce((sum, place) => sum + place, 0),
      };
    })
    .filter(({ isFound }) => isFound)
    .toSorted(
      // A style's colours stand apart, as on the shelves.
      (one, other) =>
        one.distance - other.distance || hashOf(one.product.handle) - hashOf(other.product.handle),
    )
    .map(({ product }) => product);
}
