import { RE2JS } from 're2js';

/**
 * The characters of `\s` and `\S`, for the library that runs the regular expressions of published pages. Its own `\s`
 * matches only ASCII whitespace.
 */
const WHITESPACE =
  '\\t-\\r \\x{a0}\\x{1680}\\x{2000}-\\x{200a}\\x{2028}\\x{2029}\\x{202f}\\x{205f}\\x{3000}\\x{feff}';
const NON_WHITESPACE =
  '\\x{0}-\\x{8}\\x{e}-\\x{1f}!-\\x{9f}\\x{a1}-\\x{167f}\\x{1681}-\\x{1fff}\\x{200b}-\\x{2027}' +
  '\\x{202a}-\\x{202e}\\x{2030}-\\x{205e}\\x{2060}-\\x{2fff}\\x{3001}-\\x{fefe}\\x{ff00}-\\x{10ffff}';

/** The characters of `.`. In the library, it matches "\r", too. */
const ANY_IN_LINE = '[^\\n\\r\\x{2028}\\x{2029}]';

function expandCharacterClasses(source: string, { dotAll }: RegExp): string {
  let isInClass = false;
  return source.replace(/\\.|[[\].]/g, (part) => {
    if (part === '[') isInClass = true;
    if (part === ']') isInClass = false;
    if (part === '.' && !isInClass && !dotAll) return ANY_IN_LINE;
    const characters = { '\\s': WHITESPACE, '\\S': NON_WHITESPACE }[part];
    if (!characters) return part;
    return isInClass ? characters : `[${characters}]`;
  });
}

/**
 * Compiles a regular expression for the library. Returns undefined for unsupported ones, such as those with lookaheads
 * or backreferences.
 */
function compile(pattern: RegExp): RE2JS | undefined {
  // The library would read the name of the group as literal text.
  if (pattern.sticky || /\\k</.test(pattern.source)) return undefined;
  try {
    return RE2JS.compile(expandCharacterClasses(RE2JS.translateRegExp(pattern), pattern));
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

/** The maximum program size times text length. A phone needs about 0.5 s for this much. */
const MAX_WORK = 1_000_000;

/** Returns whether a match depends on line ends other than "\n", which the library doesn't support. */
const needsOtherLineEnds = (text: string, { multiline, source }: RegExp): boolean =>
  multiline && /[$^]/.test(source) && /[\r\u2028\u2029]/.test(text);

/**
 * Returns what matches a page's regular expression: the library, whose time grows only with the length of the text and
 * of the expression, or the platform's engine for what the library can't do or would do slowly.
 */
function prepare(text: string, pattern: RegExp): RE2JS | RegExp {
  const linear = needsOtherLineEnds(text, pattern) ? undefined : getCompiled(pattern);
  if (linear && linear.programSize() * text.length <= MAX_WORK) return linear;
  // A copy, because an expression from a page's data may have a `lastIndex`.
  return new RegExp(pattern);
}

/**
 * Returns whether a regular expression of a published page matches a text. With nested quantifiers, such as in "(a+)+",
 * the platform's engine could freeze the app.
 */
export const matchesPattern = (text: string, pattern: RegExp): boolean => prepare(text, pattern).test(text);

/** Replaces the first match of a regular expression, or all matches if it is global. */
export function replacePattern(text: string, pattern: RegExp, replacement: string): string {
  const prepared = prepare(text, pattern);
  if (prepared instanceof RegExp) return text.replace(prepared, replacement);
  const matcher = prepared.matcher(text);
  return pattern.global ? matcher.replaceAll(replacement) : matcher.replaceFirst(replacement);
}
