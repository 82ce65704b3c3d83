import { collections } from '@services/seed/collections';
import { kinds } from '@services/seed/data/kinds.data';
import { type LocalizedText, localize } from '@services/seed/localizedText';
import { pages } from '@services/seed/pages';
import { detectLanguage, matchesText } from '@services/seed/textSearch';
import { getId, type Store } from '@services/storefront/store';
import { brandRows } from '@/core/enums/brands.data';

const LIMIT = 10;

const filledCollections = collections.filter(({ products }) => products.length);

/** The searches that can be suggested: brands, kinds of products and collections. */
const phrases: readonly LocalizedText[] = [
  ...brandRows.map(({ name }): LocalizedText => [name, name]),
  ...Object.values(kinds).flatMap(({ type, noun, japanese }): LocalizedText[] => [
    [type, japanese],
    [noun, japanese],
  ]),
  ...filledCollections.map(({ title }) => title),
];

const textFor = (query: string, text: LocalizedText) => localize({ language: detectLanguage(query) }, text);

export const suggestPhrases = (query: string): string[] =>
  [...new Set(phrases.map((phrase) => textFor(query, phrase)))]
    .filter((phrase) => matchesText(phrase, query))
    .map((phrase) => phrase.toLowerCase())
    .slice(0, LIMIT);

type Titled = { number: number; title: LocalizedText; handle: string };

const findTitled = <T extends Titled>(query: string, candidates: readonly T[]) =>
  candidates.filter(({ title }) => matchesText(textFor(query, title), query)).slice(0, LIMIT);

const getNumber = (id: string) => id.slice(id.lastIndexOf('/') + 1);

export const suggestCategories = (query: string, store: Store) =>
  findTitled(query, filledCollections).map(({ number, title, handle }) => ({
    category_id: getNumber(getId(store, 'Collection', number)),
    title: textFor(query, title),
    link: `/collections/${handle}`,
  }));

export const suggestPages = (query: string, store: Store) =>
  findTitled(query, pages).map(({ number, title, handle }) => ({
    page_id: getNumber(getId(store, 'Page', number)),
    title: textFor(query, title),
    link: `/pages/${handle}`,
  }));
