import { isObject } from '@framework/guards/isObject';

/** A tree of strings. A string's key is its path, joined by dots. */
export type StringTable = { [key: string]: string | StringTable };

type Decimal = { toNumber(): number };
type Amount = Decimal | number | string;
type CurrencyValue = { value: Amount; currencyCode: string };

/** The same tree as a table of strings, with each string replaced by its key, such as "cart.title". */
type KeyTree<T> = {
  [K in keyof T]: T[K] extends string | { other: string } ? string : KeyTree<T[K]>;
};

const DEFAULT_LANGUAGE = 'en';

const isDecimal = (value: unknown): value is Decimal =>
  isObject(value) && typeof value.toNumber === 'function';
const isCurrencyValue = (value: unknown): value is CurrencyValue => isObject(value) && !isDecimal(value);

const formatters = new Map<string, Intl.NumberFormat>();

/** Caches number formatters: creating one takes ten times as long as using it, and a product list shows many prices. */
function getFormatter(language: string, options?: Intl.NumberFormatOptions): Intl.NumberFormat {
  const id = JSON.stringify([language, options]);
  const formatter = formatters.get(id) ?? new Intl.NumberFormat(language, options);
  formatters.set(id, formatter);
  return formatter;
}

/** Merges two tables into a new one. The second table's strings override those of the first. */
function mergeTables(first: StringTable, second: StringTable): StringTable {
  const merged = { ...first };
  for (const [key, value] of Object.entries(second)) {
    const existing = merged[key];
    merged[key] =
      typeof existing === 'object' && typeof value === 'object' ? mergeTables(existing, value) : value;
  }
  return merged;
}

/** Returns whether an entry of a table has the plural forms of one text. */
const isPlural = (entry: StringTable): boolean =>
  ['zero', 'one', 'other'].some((form) => typeof entry[form] === 'string');

/** Returns the table with a key in place of each text. */
function toKeyTree(table: StringTable, path = ''): StringTable {
  const entries = Object.entries(table).map(([name, value]) => {
    const key = path + name;
    return [name, typeof value === 'string' || isPlural(value) ? key : toKeyTree(value, `${key}.`)];
  });
  return Object.fromEntries(entries);
}

/** Selects the plural form for a number. Without a form for 0 or 1, the general one is used. */
const selectPlural = (forms: StringTable, count: unknown) =>
  [forms.zero, forms.one][Number(count)] ?? forms.other;

function findText(table: StringTable | undefined, key: string, count: unknown): string | undefined {
  let found: string | StringTable | undefined = table;
  for (const segment of key.split('.')) {
    if (typeof found !== 'object') return undefined;
    found = found[segment];
  }
  if (typeof found === 'object') found = selectPlural(found, count);
  return typeof found === 'string' ? found : undefined;
}

/** Translates strings, and formats numbers and amounts of money, in the current language. */
export class I18nHelper {
  #language = DEFAULT_LANGUAGE;
  /** One table of strings per language. */
  readonly #tables = new Map<string, StringTable>();
  /** The keys of each table, because every change of the locale requests them again. */
  readonly #keyTrees = new WeakMap<StringTable, StringTable>();

  #getKeys(table: StringTable): StringTable {
    const keys = this.#keyTrees.get(table) ?? toKeyTree(table);
    this.#keyTrees.set(table, keys);
    return keys;
  }

  /** Stores the tables, and returns the combined key tree of all languages. */
  addTranslations<T extends StringTable>(tables: Record<string, T>): KeyTree<T>;
  addTranslations(tables: Record<string, StringTable>): StringTable {
    for (const [language, table] of Object.entries(tables)) {
      const existing = this.#tables.get(language);
      // Every change of the locale stores the same table again.
      if (existing !== table) this.#tables.set(language, existing ? mergeTables(existing, table) : table);
    }
    return [...this.#tables.values()].map((table) => this.#getKeys(table)).reduce(mergeTables);
  }

  setLocale(language: string): void {
    this.#language = language;
  }

  currentLocale(): string {
    return this.#language;
  }

  /**
   * Returns a text. If "en-US" lacks it, it is taken from "en", then from English; an unknown key is returned
   * unchanged. `count` selects the plural form. A placeholder without a value remains in the text.
   */
  string(key?: string, values: Record<string, string | number> = {}): string {
    if (!key) {
      console.warn('translationKey is undefined');
      return '';
    }
    const [languagePart = DEFAULT_LANGUAGE] = this.#language.split('-');
    const text = [this.#language, languagePart, DEFAULT_LANGUAGE]
      .map((language) => findText(this.#tables.get(language), key, values.count))
      .find((found) => found !== undefined);
    return (text ?? key).replace(/{{(\w+)}}/g, (placeholder, name) => String(values[name] ?? placeholder));
  }

  number(value: Amount, options?: Intl.NumberFormatOptions): string {
    const amount = isDecimal(value) ? value.toNumber() : value;
    const number = typeof amount === 'string' ? Number.parseFloat(amount) : amount;
    if (typeof number !== 'number' || Number.isNaN(number)) {
      throw new Error('Provided argument is not a valid number');
    }
    return getFormatter(this.#language, options).format(number);
  }

  /** The currency of the amount itself takes precedence over `code`. */
  currency(amount: Amount | CurrencyValue, code?: string, options?: Intl.NumberFormatOptions): string {
    const { value, currencyCode } = isCurrencyValue(amount) ? amount : { value: amount, currencyCode: code };
    const currency = currencyCode || options?.currency;
    if (!currency) throw new Error('You must provide a currency');
    return this.number(value, { ...options, style: 'currency', currency });
  }
}
