import type { PlaceholderValues } from '../service/TarvikService';

type Localization = readonly { readonly language?: string; value?: string }[];

/** Returns the text in the shopper's language, if available. */
export const localize = (text: string, localization?: Localization, language?: string): string =>
  localization?.find((entry) => entry.language === language)?.value ?? text;

/** Replaces placeholders like "{{key}}" with the shopper's data. Removes unknown keys and other values than text. */
export function fillText(text: string, values: PlaceholderValues = {}): string {
  // No regular expression, which would search for the end of each of thousands of braces again.
  const parts = text.split('}}');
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
