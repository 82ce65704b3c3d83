/** A position in the text, with the groups matched so far. */
type Position = { readonly at: number; readonly groups: readonly (string | undefined)[] };
type OnMatch = (position: Position) => boolean;
/** A part of a regular expression. Calls `onMatch` with each position it can reach, until that returns true. */
type Matcher = (from: Position, onMatch: OnMatch) => boolean;

const TOKEN = new RegExp(
  [
    String.raw`\\(?:k<[^>]*>|p\{[^}]*\}|u\{[^}]*\}|u[\da-f]{4}|x[\da-f]{2}|c[a-z]|[1-9]\d*|.)`,
    String.raw`\[(?:\\.|[^\\\]])*\]`,
    String.raw`\((?:\?(?:<?[=!]|:|<[^>]*>))?`,
    String.raw`(?:[*+?]|\{\d+(?:,\d*)?\})\??`,
    '.',
  ].join('|'),
  'gisu',
);
const REPEAT = /^(?:([*+?])|\{(\d+)(,?)(\d*)\})(\??)$/;
const GROUP = /^\($|^\(\?<[^=!]/;
const LOOKAROUND = /^\(\?<?[=!]$/;
const REFERENCE = /^\\(?:([1-9]\d*)|k(<.*>))$/;
const HAS_NO_WIDTH = /^(?:[$^]|\\b)$/i;

/** Regular expressions written by people take a few hundred steps. A phone needs about 0.1 s for this many. */
const MAX_STEPS = 10_000;

function readRepeat(token = '') {
  const [whole, sign, min, comma, max, lazy] = REPEAT.exec(token) ?? [];
  if (!whole) return undefined;
  const isLazy = lazy === '?';
  if (sign) return { isLazy, min: sign === '+' ? 1 : 0, max: sign === '?' ? 1 : Infinity };
  return { isLazy, min: Number(min), max: Number((comma ? max : min) || Infinity) };
}

/**
 * Returns whether the platform can match a regular expression quickly. Its engine backtracks, and each character may
 * double the number of paths, so this function follows the same paths first and counts the steps.
 */
export function isFastToMatch(pattern: RegExp, text: string): boolean {
  const flags = `${pattern.flags.replace(/[gy]/g, '')}y`;
  const tokens = pattern.source.match(TOKEN) ?? [];
  const groupStarts = tokens.filter((part) => GROUP.test(part));
  let tokenIndex = 0;
  let groupCount = 0;
  /** Whether the current part belongs to a lookbehind, which is matched from its end. */
  let isBackward = false;
  let steps = 0;

  const countStep = () => {
    steps += 1;
    if (steps > MAX_STEPS) throw new Error('Too many steps');
  };

  function readCharacter(part: string): Matcher {
    const character = new RegExp(part, flags);
    const back = isBackward && !HAS_NO_WIDTH.test(part) ? 1 : 0;
    return ({ at, groups }, onMatch) => {
      countStep();
      character.lastIndex = at - back;
      if (at < back || !character.test(text)) return false;
      return onMatch({ at: back ? at - back : character.lastIndex, groups });
    };
  }

  function readReference(index: number): Matcher {
    const isBack = isBackward;
    const fold = (value: string) => (pattern.ignoreCase ? value.toLowerCase() : value);
    return ({ at, groups }, onMatch) => {
      countStep();
      const { length } = groups[index] ?? '';
      const [start, end] = isBack ? [at - length, at] : [at, at + length];
      if (start < 0 || fold(text.slice(start, end)) !== fold(groups[index] ?? '')) return false;
      return onMatch({ at: isBack ? start : end, groups });
    };
  }

  function readLookaround(part: string): Matcher {
    const isOutsideBackward = isBackward;
    isBackward = part.includes('<');
    const inside = readChoice();
    isBackward = isOutsideBackward;
    const isPositive = part.endsWith('=');
    return ({ at, groups }, onMatch) => {
      let captured = groups;
      const isMatch = inside({ at, groups }, (end) => {
        captured = end.groups;
        return true;
      });
      return isMatch === isPositive && onMatch({ at, groups: captured });
    };
  }

  function readGroup(): Matcher {
    const isBack = isBackward;
    const groupIndex = groupCount;
    groupCount += 1;
    const inside = readChoice();
    return (from, onMatch) =>
      inside(from, ({ at, groups }) => {
        const captured = isBack ? text.slice(at, from.at) : text.slice(from.at, at);
        return onMatch({
          at,
          groups: groups.map((group, index) => (index === groupIndex ? captured : group)),
        });
      });
  }

  function readPart(): Matcher {
    const part = tokens[tokenIndex] ?? '';
    tokenIndex += 1;
    if (part.startsWith('(')) {
      const inside = LOOKAROUND.test(part)
        ? readLookaround(part)
        : GROUP.test(part)
          ? readGroup()
          : readChoice();
      // Skips the closing parenthesis.
      tokenIndex += 1;
      return inside;
    }
    const [, number, name] = REFERENCE.exec(part) ?? [];
    const index = name ? groupStarts.indexOf(`(?${name}`) : Number(number) - 1;
    return index in groupStarts ? readReference(index) : readCharacter(part);
  }

  function readRepeated(): Matcher {
    const first = groupCount;
    const part = readPart();
    const last = groupCount;
    const repeat = readRepeat(tokens[tokenIndex]);
    if (!repeat) return part;
    tokenIndex += 1;
    const { isLazy, min, max } = repeat;
    const resetGroups = ({ at, groups }: Position): Position => ({
      at,
      groups: groups.map((group, index) => (index >= first && index < last ? undefined : group)),
    });
    const repeatFrom = (from: Position, times: number, onMatch: OnMatch): boolean => {
      countStep();
      const isEnough = times >= min;
      const repeatAgain = () =>
        times < max &&
        part(
          resetGroups(from),
          (to) => (to.at !== from.at || !isEnough) && repeatFrom(to, times + 1, onMatch),
        );
      const finish = () => isEnough && onMatch(from);
      return isLazy ? finish() || repeatAgain() : repeatAgain() || finish();
    };
    return (from, onMatch) => repeatFrom(from, 0, onMatch);
  }

  function readSequence(): Matcher {
    if (['|', ')', undefined].includes(tokens[tokenIndex])) return (from, onMatch) => onMatch(from);
    const part = readRepeated();
    const rest = readSequence();
    const [first, second] = isBackward ? [rest, part] : [part, rest];
    return (from, onMatch) => first(from, (to) => second(to, onMatch));
  }

  function readChoice(): Matcher {
    const first = readSequence();
    if (tokens[tokenIndex] !== '|') return first;
    tokenIndex += 1;
    const rest = readChoice();
    return (from, onMatch) => first(from, onMatch) || rest(from, onMatch);
  }

  try {
    const match = readChoice();
    const groups = groupStarts.map(() => undefined);
    for (let at = 0; at <= text.length; at += 1) match({ at, groups }, () => true);
    return true;
  } catch {
    return false;
  }
}
