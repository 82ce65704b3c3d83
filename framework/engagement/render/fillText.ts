import { listRecords } from '../service/listRecords';
import type { DynamicData } from '../service/TarvikService';

export type Localization = readonly { language?: string; value: string }[];

/** A year may come as a number. Anything else that is no text is left out. */
export const toText = (words: unknown): string =>
  typeof words === 'string' || typeof words === 'number' ? String(words) : '';

/** The words in the shopper's language, where there are any. */
export const localize = (text: string, localization?: Localization, language?: string): string =>
  toText(listRecords(localization).find((entry) => entry.language === language)?.value ?? text);

/** Puts the shopper's own values in the place of "{{key}}"; what is not known, or no text, leaves nothing. */
export const fillText = (text: string, values: DynamicData = {}): string =>
  toText(text).replace(/\{\{[^}]*\}\}/g, (place) => {
    const key = place.replace(/[{}]/g, '');
    const value = Object.hasOwn(values, key) ? values[key] : undefined;
    return typeof value === 'string' ? value : '';
  });
