import type { Product } from './catalogue';
import { getHash } from './chance';
import { collections } from './collections';
import { getTitle } from './descriptions';
import { getType } from './goods';
import type { Language } from './text';

/** Normalizes letters for the search: full-width and half-width, with and without accents, upper and lower case. */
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

/** Returns the language of a search text: Japanese if it contains Japanese letters. */
export const getLanguage = (query: string): Language => (isJapanese(query) ? 'ja' : 'en');

/** A Latin word matches from its start. Japanese is written without spaces, so a match can be anywhere. */
const matchesStart = (candidateWord: string, queryWord: string) =>
  isJapanese(queryWord) ? candidateWord.includes(queryWord) : candidateWord.startsWith(queryWord);

export const matchesText = (text: string, query: string): boolean => {
  const words = wordsOf(text);
  const queryWords = wordsOf(query);
  return (
    queryWords.length > 0 &&
    queryWords.every((word) => words.some((candidate) => matchesStart(candidate, word)))
  );
};

const shelves = new Map<Product, string>();
for (const { products, title } of collections) {
  for (const product of products) shelves.set(product, [shelves.get(product), ...title].join(' '));
}

/**
 * Returns the texts by which a product is found, the most important first: its name, then brand and type, then its
 * collections.
 */
const fieldsOf = (product: Product): readonly string[][] =>
  [
    `${getTitle(product, 'en')} ${getTitle(product, 'ja')}`,
    `${product.brand.name} ${getType(product)}`,
    shelves.get(product) ?? '',
  ].map(wordsOf);

const wordCache = new Map<Product, readonly string[][]>();

function fieldsFor(product: Product): readonly string[][] {
  const fields = wordCache.get(product) ?? fieldsOf(product);
  wordCache.set(product, fields);
  return fields;
}

/**
 * Finds the products that contain every word of the search text. Matches in a product's own name come first. An empty
 * text returns all products, and an emoji none.
 */
export function searchByText(products: Iterable<Product>, query: string): Product[] {
  const queryWords = wordsOf(query);
  if (!queryWords.length && query.trim()) return [];
  return [...products]
    .map((product) => {
      const fields = fieldsFor(product);
      const places = queryWords.map((word) =>
        fields.findIndex((words) => words.some((candidate) => matchesStart(candidate, word))),
      );
      return {
        product,
        isFound: !places.includes(-1),
        distance: places.reduce((sum, place) => sum + place, 0),
      };
    })
    .filter(({ isFound }) => isFound)
    .toSorted(
      // Mixes products with equally good matches, so that the colors of a style are not side by side.
      (a, b) => a.distance - b.distance || getHash(a.product.handle) - getHash(b.product.handle),
    )
    .map(({ product }) => product);
}
