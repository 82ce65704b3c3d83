import type { Product } from './catalog';
import { collections } from './collections';
import { getTitle } from './descriptions';
import { getHash } from './hash';
import type { Language } from './localizedText';
import { getType } from './products';

/** Normalizes letters for the search: full-width and half-width, with and without accents, upper and lower case. */
const normalizeLetters = (text: string) =>
  text
    .normalize('NFKD')
    .replace(/[\u0300-\u036f'’]/g, '')
    .normalize('NFC')
    .toLowerCase();

const splitWords = (text: string): string[] =>
  normalizeLetters(text)
    .split(/[^\p{L}\p{N}]+/u)
    .filter(Boolean);

const JAPANESE = /[\p{Script=Hiragana}\p{Script=Katakana}\p{Script=Han}]/u;

export const isJapanese = (text: string) => JAPANESE.test(text);

/** Returns the language of a search text: Japanese if it contains Japanese letters. */
export const detectLanguage = (query: string): Language => (isJapanese(query) ? 'ja' : 'en');

/** A Latin word matches from its start. Japanese is written without spaces, so a match can be anywhere. */
const matchesStart = (candidateWord: string, queryWord: string) =>
  isJapanese(queryWord) ? candidateWord.includes(queryWord) : candidateWord.startsWith(queryWord);

export const matchesText = (text: string, query: string): boolean => {
  const words = splitWords(text);
  const queryWords = splitWords(query);
  return (
    queryWords.length > 0 &&
    queryWords.every((word) => words.some((candidate) => matchesStart(candidate, word)))
  );
};

const collectionTitles = new Map<Product, string>();
for (const { products, title } of collections) {
  for (const product of products)
    collectionTitles.set(product, [collectionTitles.get(product), ...title].join(' '));
}

/** Returns the searchable words of a product by importance: its name, then its brand and type, then its collections. */
const createSearchFields = (product: Product): readonly string[][] =>
  [
    `${getTitle(product, 'en')} ${getTitle(product, 'ja')}`,
    `${product.brand.name} ${getType(product)}`,
    collectionTitles.get(product) ?? '',
  ].map(splitWords);

const fieldCache = new Map<Product, readonly string[][]>();

function getSearchFields(product: Product): readonly string[][] {
  const fields = fieldCache.get(product) ?? createSearchFields(product);
  fieldCache.set(product, fields);
  return fields;
}

/**
 * Finds the products that contain every word of the search text. Matches in a product's own name come first. An empty
 * text returns all products. A text without words, such as an emoji, returns no products.
 */
export function searchByText(products: Iterable<Product>, query: string): Product[] {
  const queryWords = splitWords(query);
  if (!queryWords.length && query.trim()) return [];
  return [...products]
    .map((product) => {
      const fields = getSearchFields(product);
      const fieldIndices = queryWords.map((word) =>
        fields.findIndex((words) => words.some((candidate) => matchesStart(candidate, word))),
      );
      return {
        product,
        isMatch: !fieldIndices.includes(-1),
        rank: fieldIndices.reduce((sum, index) => sum + index, 0),
      };
    })
    .filter(({ isMatch }) => isMatch)
    .toSorted(
      // Mixes products with equally good matches, so that the colors of a style are not side by side.
      (a, b) => a.rank - b.rank || getHash(a.product.handle) - getHash(b.product.handle),
    )
    .map(({ product }) => product);
}
