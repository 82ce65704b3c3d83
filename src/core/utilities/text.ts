import { escapePattern } from '@framework/text/escapePattern';

/** Trims a text, and straightens typographic quotes. */
export const cleanText = (text: string): string => text.trim().replace(/[‘’]/g, "'").replace(/[“”]/g, '"');

/** Returns the text of a single-line field. Android keeps the line breaks of a pasted text there, out of view. */
export const toLine = (text: string): string => text.replace(/\s*[\n\r\u2028\u2029]\s*/g, ' ').trim();

/**
 * Converts the full-width letters, digits and signs of Japanese keyboards: "ＳＯＣＫＳ－１０" is "SOCKS-10". The sign "ー" is a
 * hyphen, too, unless it makes a Japanese vowel long.
 */
export const toPlain = (text: string): string =>
  text.normalize('NFKC').replace(/[‐-―−]|(?<![ぁ-ヿ])ー/g, '-');

export const removeNonAlphaNumeric = (text: string): string => text.replace(/[^A-Za-z0-9]/g, '');

/** Wraps every match of the term, in any letter case, in "<b>" and "</b>". */
export function hightlightString(text: string, term: string): string {
  return term ? text.replace(new RegExp(escapePattern(term), 'gi'), '<b>$&</b>') : text;
}

export const BRAND_TERMS_BLACKLIST = ['men', 'mens', 'women', 'womens'];

/** Returns a brand's name from its key: "corla-womens" is the brand "corla". */
export const normalizeBrandName = (brandKey: string): string =>
  brandKey
    .split('-')
    .filter((word) => !BRAND_TERMS_BLACKLIST.includes(word))
    .join('');
