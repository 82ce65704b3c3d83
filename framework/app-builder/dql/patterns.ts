import { RE2JS } from 're2js';
import { endsSoon } from './endsSoon';

/** The characters of `\s` and `\S`: the library's own know only the blanks of English. */
const BLANKS =
  '\\t-\\r \\x{a0}\\x{1680}\\x{2000}-\\x{200a}\\x{2028}\\x{2029}\\x{202f}\\x{205f}\\x{3000}\\x{feff}';
const OTHERS =
  '\\x{0}-\\x{8}\\x{e}-\\x{1f}!-\\x{9f}\\x{a1}-\\x{167f}\\x{1681}-\\x{1fff}\\x{200b}-\\x{2027}' +
  '\\x{202a}-\\x{202e}\\x{2030}-\\x{205e}\\x{2060}-\\x{2fff}\\x{3001}-\\x{fefe}\\x{ff00}-\\x{10ffff}';

function writeBlanksOut(source: string): string {
  let isInClass = false;
  return source.replace(/\\.|[[\]]/g, (part) => {
    if (part === '[') isInClass = true;
    if (part === ']') isInClass = false;
    const characters = { '\\s': BLANKS, '\\S': OTHERS }[part];
    if (!characters) return part;
    return isInClass ? characters : `[${characters}]`;
  });
}

/** Nothing for an expression that looks ahead, say, or back at what it has found. */
function compile(pattern: RegExp): RE2JS | undefined {
  // The library would read the name of a group as a part of the text.
  if (pattern.sticky || /\\k</.test(pattern.source)) return undefined;
  try {
    return RE2JS.compile(writeBlanksOut(RE2JS.translateRegExp(pattern)));
  } catch {
    return undefined;
  }
}

const compiled = new Map<string, RE2JS | undefined>();

function getCompiled(pattern: RegExp): RE2JS | undefined {
  const key = String(pattern);
  if (!compiled.has(key)) compiled.set(key, compile(pattern));
  return compiled.get(key);
}

/** Parts of a pattern times characters. A phone needs about half a second for so many. */
const MOST_WORK = 1_000_000;

/** A page's pattern, to be run on a text in a way that ends soon. */
function prepare(text: string, pattern: RegExp): RE2JS | RegExp {
  const steady = getCompiled(pattern);
  if (steady && steady.programSize() * text.length <= MOST_WORK) return steady;
  if (!endsSoon(pattern, text)) throw new Error(`It would take too long to look for ${pattern}`);
  // A copy: an expression from data remembers where it last stopped.
  return new RegExp(pattern);
}

/**
 * Whether an expression that a page has written matches a text. The platform's own way would freeze the app where one repeats
 * what repeats; the library takes time that grows only with the text and the expression.
 */
export const isFound = (text: string, pattern: RegExp): boolean => prepare(text, pattern).test(text);

/** Replaces the first match, or each one of a global expression, in the same way. */
export function replaceFound(text: string, pattern: RegExp, put: string): string {
  const prepared = prepare(text, pattern);
  if (prepared instanceof RegExp) return text.replace(prepared, put);
  const matcher = prepared.matcher(text);
  return pattern.global ? matcher.replaceAll(put) : matcher.replaceFirst(put);
}
