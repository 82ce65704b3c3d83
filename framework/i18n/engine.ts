/** A tree of strings. A string's key is its path, joined by dots. */
export type StringTable = { [key: string]: string | StringTable };

export type TextValues = Record<string, string | number>;

const DEFAULT_LANGUAGE = 'en';

/** Merges two tables into a new one. The second table's strings override those of the first. */
export function mergeTables(first: StringTable, second: StringTable): StringTable {
  const merged = { ...first };
  for (const [key, value] of Object.entries(second)) {
    const existing = merged[key];
    merged[key] =
      typeof existing === 'object' && typeof value === 'object' ? mergeTables(existing, value) : value;
  }
  return merged;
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

/** Stores one table of strings per language, and looks up strings in them. */
export class TranslationEngine {
  language = DEFAULT_LANGUAGE;
  readonly tables = new Map<string, StringTable>();

  store(language: string, table: StringTable): void {
    const existing = this.tables.get(language);
    // Every change of the locale stores the same table again.
    if (existing !== table) this.tables.set(language, existing ? mergeTables(existing, table) : table);
  }

  /**
   * Returns a text. If "en-US" lacks it, it is taken from "en", then from English; an unknown key is returned
   * unchanged. `count` selects the plural form. A placeholder without a value remains in the text.
   */
  translate(key: string, values: TextValues = {}): string {
    const [languagePart = DEFAULT_LANGUAGE] = this.language.split('-');
    const text = [this.language, languagePart, DEFAULT_LANGUAGE]
      .map((language) => findText(this.tables.get(language), key, values.count))
      .find((found) => found !== undefined);
    return (text ?? key).replace(/{{(\w+)}}/g, (placeholder, name) => String(values[name] ?? placeholder));
  }
}
