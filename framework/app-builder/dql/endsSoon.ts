/** A position in the text, with the texts of the groups matched so far. */
type Place = { readonly at: number; readonly groups: readonly (string | undefined)[] };
type Goal = (place: Place) => boolean;
/** A part of a regular expression. It calls the goal with each position it can reach, until the goal succeeds. */
type Part = (from: Place, goal: Goal) => boolean;

const WRITTEN = new RegExp(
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
const LOOK = /^\(\?<?[=!]$/;
const REFERENCE = /^\\(?:([1-9]\d*)|k(<.*>))$/;
const HAS_NO_WIDTH = /^(?:[$^]|\\b)$/i;

/** Regular expressions written by people take a few hundred steps. A phone needs about 0.1 s for this many. */
const MAX_STEPS = 10_000;

function readRepeat(written = '') {
  const [whole, sign, least, comma, most, lazy] = REPEAT.exec(written) ?? [];
  if (!whole) return undefined;
  const isLazy = lazy === '?';
  if (sign) return { isLazy, least: sign === '+' ? 1 : 0, most: sign === '?' ? 1 : Infinity };
  return { isLazy, least: Number(least), most: Number((comma ? most : least) || Infinity) };
}

/**
 * Returns whether the platform finds the matches of a regular expression quickly. Its engine backtracks, and each
 * character may double the number of paths. So this function follows the same paths first and counts the steps.
 */
export function endsSoon(pattern: RegExp, text: string): boolean {
  const flags = `${pattern.flags.replace(/[gy]/g, '')}y`;
  const written = pattern.source.match(WRITTEN) ?? [];
  const groupStarts = written.filter((part) => GROUP.test(part));
  let next = 0;
  let groupCount = 0;
  /** Whether the current part belongs to a lookbehind, which is matched from its end. */
  let isBackward = false;
  let steps = 0;

  const countStep = () => {
    steps += 1;
    if (steps > MAX_STEPS) throw new Error('Too many steps');
  };

  function readCharacter(part: string): Part {
    const character = new RegExp(part, flags);
    const back = isBackward && !HAS_NO_WIDTH.test(part) ? 1 : 0;
    return ({ at, groups }, goal) => {
      countStep();
      character.lastIndex = at - back;
      if (at < back || !character.test(text)) return false;
      return goal({ at: back ? at - back : character.lastIndex, groups });
    };
  }

  function readReference(index: number): Part {
    const isBack = isBackward;
    const fold = (found: string) => (pattern.ignoreCase ? found.toLowerCase() : found);
    return ({ at, groups }, goal) => {
      countStep();
      const { length } = groups[index] ?? '';
      const [start, end] = isBack ? [at - length, at] : [at, at + length];
      if (start < 0 || fold(text.slice(start, end)) !== fold(groups[index] ?? '')) return false;
      return goal({ at: isBack ? start : end, groups });
    };
  }

  function readLook(part: string): Part {
    const isOutsideBackward = isBackward;
    isBackward = part.includes('<');
    const inside = readChoice();
    isBackward = isOutsideBackward;
    const isWanted = part.endsWith('=');
    return ({ at, groups }, goal) => {
      let found = groups;
      const isThere = inside({ at, groups }, (end) => {
        found = end.groups;
        return true;
      });
      return isThere === isWanted && goal({ at, groups: found });
    };
  }

  function readGroup(): Part {
    const isBack = isBackward;
    const own = groupCount;
    groupCount += 1;
    const inside = readChoice();
    return (from, goal) =>
      inside(from, ({ at, groups }) => {
        const found = isBack ? text.slice(at, from.at) : text.slice(from.at, at);
        return goal({ at, groups: groups.map((other, index) => (index === own ? found : other)) });
      });
  }

  function readPart(): Part {
    const part = written[next] ?? '';
    next += 1;
    if (part.startsWith('(')) {
      const inside = LOOK.test(part) ? readLook(part) : GROUP.test(part) ? readGroup() : readChoice();
      // Skips the closing parenthesis.
      next += 1;
      return inside;
    }
    const [, number, name] = REFERENCE.exec(part) ?? [];
    const index = name ? groupStarts.indexOf(`(?${name}`) : Number(number) - 1;
    return index in groupStarts ? readReference(index) : readCharacter(part);
  }

  function readRepeated(): Part {
    const first = groupCount;
    const part = readPart();
    const last = groupCount;
    const repeat = readRepeat(written[next]);
    if (!repeat) return part;
    next += 1;
    const { isLazy, least, most } = repeat;
    const forget = ({ at, groups }: Place): Place => ({
      at,
      groups: groups.map((found, index) => (index >= first && index < last ? undefined : found)),
    });
    const repeatFrom = (from: Place, times: number, goal: Goal): boolean => {
      countStep();
      const isEnough = times >= least;
      const goOn = () =>
        times < most &&
        part(forget(from), (to) => (to.at !== from.at || !isEnough) && repeatFrom(to, times + 1, goal));
      const leave = () => isEnough && goal(from);
      return isLazy ? leave() || goOn() : goOn() || leave();
    };
    return (from, goal) => repeatFrom(from, 0, goal);
  }

  function readSequence(): Part {
    if (['|', ')', undefined].includes(written[next])) return (from, goal) => goal(from);
    const part = readRepeated();
    const others = readSequence();
    const [one, other] = isBackward ? [others, part] : [part, others];
    return (from, goal) => one(from, (to) => other(to, goal));
  }

  function readChoice(): Part {
    const first = readSequence();
    if (written[next] !== '|') return first;
    next += 1;
    const others = readChoice();
    return (from, goal) => first(from, goal) || others(from, goal);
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
