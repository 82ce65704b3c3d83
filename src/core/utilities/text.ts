/** Trims a string, and straightens typographic quotes. */
export const cleanText = (text: string): string => text.trim().replace(/[‘’]/g, "'").replace(/[“”]/g, '"');

/** Replaces line breaks with spaces. On Android, a single-line field contains those of pasted text, invisibly. */
export const toSingleLine = (text: string): string => text.replace(/\s*[\n\r\u2028\u2029]\s*/g, ' ').trim();

/**
 * Converts the full-width characters of Japanese keyboards: "ＳＯＣＫＳ－１０" becomes "SOCKS-10". "ー" also becomes a hyphen,
 * except after kana, where it marks a long vowel.
 */
export const toHalfWidth = (text: string): string =>
  text.normalize('NFKC').replace(/[‐-―−]|(?<![ぁ-ヿ])ー/g, '-');

export const removeNonAlphaNumeric = (text: string): string => text.replace(/[^A-Za-z0-9]/g, '');

const BRAND_TERMS_BLACKLIST = ['men', 'mens', 'women', 'womens'];

/** Returns a brand's name from its key: "corla-womens" is the brand "corla". */
export const normalizeBrandName = (brandKey: string): string =>
  brandKey
    .split('-')
    .filter((word) => !BRAND_TERMS_BLACKLIST.includes(word))
    .join('');
