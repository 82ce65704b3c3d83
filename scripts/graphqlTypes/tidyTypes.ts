const MONEY = '{ amount: string, currencyCode: string }';

/** Makes the generator's output short enough to read: what is said again and again becomes a name. */
export const tidyTypes = (output: string): string =>
  output
    .replace(/\/\*\* Internal type.*\*\/\n.*\n/g, '')
    .replace(/Exact<(\{[\s\S]*?\n?\})>;/g, '$1;')
    // The kinds of a fragment on several types, unless this is where they are joined.
    .replace(/(Fragment =)?(?:\s*\| (\w+?)_\w+_Fragment)+\s*/g, (kinds, joined, name) =>
      joined ? kinds : ` ${name}Fragment `,
    )
    // Kinds that are read alike.
    .replace(/(\n\s*\| .*)\1+/g, '$1')
    .replaceAll('{ [key: string]: never; }', 'object')
    // Whoever sends a list keeps it.
    .replace(/^ {2}\w+\??: .*;$/gm, (member) => member.replaceAll('Array<', 'ReadonlyArray<'))
    .replace(/\n{3,}/g, '\n\n')
    .trim();

export const nameMoney = (types: string): string => types.replaceAll(MONEY, 'Money');

export const moneyType = `export type Money = ${MONEY};`;
