/** Reads a finite number from a number or a text; a blank text is 0. */
export function parseNumber(value: unknown): number | undefined {
  if (value === null || value === undefined) return undefined;
  const number = typeof value === 'number' ? value : Number(String(value).trim());
  return Number.isFinite(number) ? number : undefined;
}

const ROMAN_NUMERALS = [
  [1000, 'M'],
  [900, 'CM'],
  [500, 'D'],
  [400, 'CD'],
  [100, 'C'],
  [90, 'XC'],
  [50, 'L'],
  [40, 'XL'],
  [10, 'X'],
  [9, 'IX'],
  [5, 'V'],
  [4, 'IV'],
  [1, 'I'],
] as const;

export function numToRoman(number: number): string {
  let rest = number;
  let text = '';
  for (const [value, symbol] of ROMAN_NUMERALS) {
    for (; rest >= value; rest -= value) text += symbol;
  }
  return text;
}
