import { isObject } from '@framework/guards/isObject';
import { mergeTables, type StringTable, type TextValues, type TranslationEngine } from './engine';

type Decimal = { toNumber(): number };
type Amount = Decimal | number | string;
type CurrencyValue = { value: Amount; currencyCode: string };
type LocaleListener = (language: string) => void;

/** The same tree as a table of strings, with each string replaced by its key, such as "cart.title". */
type KeyTree<T> = {
  [K in keyof T]: T[K] extends string | { other: string } ? string : KeyTree<T[K]>;
};

const isText = (value: unknown): value is string => typeof value === 'string';
const isDecimal = (value: unknown): value is Decimal =>
  isObject(value) && typeof value.toNumber === 'function';
const isCurrencyValue = (value: unknown): value is CurrencyValue => isObject(value) && !isDecimal(value);

const pluralForms = ['zero', 'one', 'other'];

const formatters = new Map<string, Intl.NumberFormat>();

/** Caches number formatters: creating one takes ten times as long as using it, and a product list shows many prices. */
function getFormatter(language: string, options?: Intl.NumberFormatOptions): Intl.NumberFormat {
  const id = JSON.stringify([language, options]);
  const formatter = formatters.get(id) ?? new Intl.NumberFormat(language, options);
  formatters.set(id, formatter);
  return formatter;
}

/** Returns the object at the end of the path, and creates missing ones on the way. */
function openBranch(tree: StringTable, path: string[]): StringTable {
  let branch = tree;
  for (const key of path) {
    const next = branch[key];
    branch = branch[key] = typeof next === 'object' ? next : {};
  }
  return branch;
}

/** Translates strings, and formats numbers and amounts of money, in the current language. */
export class I18nHelper {
  localeListeners: LocaleListener[] = [];
  /** The keys of each table, because every change of the locale requests them again. */
  readonly #keyTrees = new WeakMap<StringTable, StringTable>();

  constructor(readonly i18n: TranslationEngine) {}

  convertToNumber(value: unknown): unknown {
    if (isDecimal(value)) return value.toNumber();
    return isText(value) ? Number.parseFloat(value) : value;
  }

  /** Returns whether an entry of a table is a single text. Plural forms of a text count as one. */
  isTranslationKey(value: unknown): boolean {
    return isText(value) || (isObject(value) && pluralForms.some((form) => isText(value[form])));
  }

  /** Copies the table's structure to the tree, with a key in place of each string. */
  flatten(table: StringTable, tree: StringTable = {}, path: string[] = []): StringTable {
    for (const [key, value] of Object.entries(table)) {
      const keyPath = [...path, key];
      if (typeof value === 'string' || this.isTranslationKey(value)) {
        openBranch(tree, path)[key] = keyPath.join('.');
      } else {
        this.flatten(value, tree, keyPath);
      }
    }
    return tree;
  }

  #getKeys(table: StringTable): StringTable {
    const keys = this.#keyTrees.get(table) ?? this.flatten(table);
    this.#keyTrees.set(table, keys);
    return keys;
  }

  /** Stores the tables, and returns the combined key tree of all languages. */
  addTranslations<T extends StringTable>(tables: Record<string, T>): KeyTree<T>;
  addTranslations(tables: Record<string, StringTable>): StringTable {
    for (const [language, table] of Object.entries(tables)) this.i18n.store(language, table);
    return [...this.i18n.tables.values()].map((table) => this.#getKeys(table)).reduce(mergeTables);
  }

  setLocale(language: string): void {
    this.i18n.language = language;
    for (const listener of this.localeListeners) listener(language);
  }

  addLocaleListener(listener: LocaleListener): void {
    this.localeListeners.push(listener);
  }

  removeLocaleListener(listener: LocaleListener): void {
    this.localeListeners = this.localeListeners.filter((other) => other !== listener);
  }

  string(key?: string, values?: TextValues): string {
    if (key) return this.i18n.translate(key, values);
    console.warn('translationKey is undefined');
    return '';
  }

  number(value: Amount, options?: Intl.NumberFormatOptions): string {
    const number = this.convertToNumber(value);
    if (typeof number !== 'number' || Number.isNaN(number)) {
      throw new Error('Provided argument is not a valid number');
    }
    return getFormatter(this.currentLocale(), options).format(number);
  }

  /** The currency of the amount itself takes precedence over `code`. */
  currency(amount: Amount | CurrencyValue, code?: string, options?: Intl.NumberFormatOptions): string {
    const { value, currencyCode } = isCurrencyValue(amount) ? amount : { value: amount, currencyCode: code };
    const currency = currencyCode || options?.currency;
    if (!currency) throw new Error('You must provide a currency');
    return this.number(value, { ...options, style: 'currency', currency });
  }

  currentLocale(): string {
    return this.i18n.language;
  }
}
