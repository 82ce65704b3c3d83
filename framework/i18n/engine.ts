/** Nested texts. A text is named by the keys on the way to it, joined by dots. */
export type Table = { [key: string]: string | Table };

export type TextValues = Record<string, string | number>;

const DEFAULT_LANGUAGE = 'en';

/** Both tables in one new one; where both have a text, the second one's stands. */
export function mergeTables(first: Table, second: Table): Table {
  const merged = { ...first };
  for (const [key, value] of Object.entries(second)) {
    const held = merged[key];
    merged[key] = typeof held === 'object' && typeof value === 'object' ? mergeTables(held, value) : value;
  }
  return merged;
}

/** The form for a number; where the table leaves 0 or 1 out, that of all others. */
const choosePlural = (forms: Table, count: unknown) => [forms.zero, forms.one][Number(count)] ?? forms.other;

function findText(table: Table | undefined, key: string, count: unknown): string | undefined {
  let found: string | Table | undefined = table;
  for (const segment of key.split('.')) {
    if (typeof found !== 'object') return undefined;
    found = found[segment];
  }
  if (typeof found === 'object') found = choosePlural(found, count);
  return typeof found === 'string' ? found : undefined;
}

/** Holds a table a language tag and finds texts in them. */
export class TranslationEngine {
  language = DEFAULT_LANGUAGE;
  readonly tables = new Map<string, Table>();

  store(language: string, table: Table): void {
    const held = this.tables.get(language);
    // The same table comes again with every change of the locale.
    if (held !== table) this.tables.set(language, held ? mergeTables(held, table) : table);
  }

  /**
   * A text that the language lacks comes from "en" for "en-US", then from English; an unknown key names itself.
   * `count` chooses among the forms of a text by number. A placeholder without a value stays as it is.
   */
  translate(key: string, values: TextValues = {}): string {
    const [languagePart = DEFAULT_LANGUAGE] = this.language.split('-');
    const text = [this.language, languagePart, DEFAULT_LANGUAGE]
      .map((language) => findText(this.tables.get(language), key, values.count))
      .find((found) => found !== undefined);
    return (text ?? key).replace(/{{(\w+)}}/g, (placeholder, name) => String(values[name] ?? placeholder));
  }
}
