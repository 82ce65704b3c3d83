/**
 * Where a row has too little room, longer texts and pictures yield. Short texts, such as a price, and buttons keep their
 * width as long as these can give some.
 */
export const YIELDING = { flexShrink: 1_000_000 } as const;
export const LASTING = { flexShrink: 1, maxWidth: '100%' } as const;

const SHORT = 12;
/** A blank, or a letter of a script that breaks lines anywhere. */
const BREAK = /[\s\u2e80-\uffff]/;

/** Whether a text can go on in a second line without looking broken. */
export const canWrap = (words = ''): boolean => words.length > SHORT && BREAK.test(words);
