import { listRecords } from '../service/listRecords';
import type { DynamicData } from '../service/TarvikService';

export type Localization = readonly { readonly language?: string; value?: string }[];

/** Reads a text that editors wrote. A year may come as a number; anything else that is no text is left out. */
export const toText = (words: unknown): string =>
  typeof words === 'string' || typeof words === 'number' ? String(words) : '';

/** The words in the shopper's language, where there are any. */
export const localize = (text: string, localization?: Localization, language?: string): string =>
  toText(listRecords(localization).find((entry) => entry.language === language)?.value ?? text);

/** Puts the shopper's own values in the place of "{{key}}"; what is not known, or no text, leaves nothing. */
export function fillText(text: string, values: DynamicData = {}): string {
  // Not by a regular expression, which would look for the end of each of thousands of braces again.
  const parts = toText(text).split('}}');
  const rest = parts.pop() ?? '';
  const filled = parts.map((part) => {
    const start = part.indexOf('{{', part.lastIndexOf('}') + 1);
    if (start < 0) return `${part}}}`;
    const key = part.slice(start).replaceAll('{', '');
    const value = Object.hasOwn(values, key) ? values[key] : undefined;
    return part.slice(0, start) + (typeof value === 'string' ? value : '');
  });
  return filled.join('') + rest;
}
