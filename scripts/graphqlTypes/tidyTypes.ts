const MONEY = '{ amount: string, currencyCode: string }';

/** Shortens the generator's output by naming repeated types. */
export const tidyTypes = (output: string): string =>
  output
    .replace(/\/\*\* Internal type.*\*\/\n.*\n/g, '')
    .replace(/Exact<(\{[\s\S]*?\n?\})>;/g, '$1;')
    // Joins the variants of a fragment on several types, except in the definition that lists them.
    .replace(/(Fragment =)?(?:\s*\| (\w+?)_\w+_Fragment)+\s*/g, (kinds, definition, name) =>
      definition ? kinds : ` ${name}Fragment `,
    )
    // Removes repeated variants.
    .replace(/(\n\s*\| .*)\1+/g, '$1')
    .replaceAll('{ [key: string]: never; }', 'object')
    // Input lists become read-only.
    .replace(/^ {2}\w+\??: .*;$/gm, (member) => member.replaceAll('Array<', 'ReadonlyArray<'))
    .replace(/\n{3,}/g, '\n\n')
    .trim();

export const nameMoney = (types: string): string => types.replaceAll(MONEY, 'Money');

export const moneyType = `export type Money = ${MONEY};`;
