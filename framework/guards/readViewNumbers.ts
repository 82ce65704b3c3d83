/** What Android's views take as numbers alone: a text there closes the app, where a browser reads it or passes it over. */
const NUMBERS = /^(?:border\w*Width|elevation|opacity|zIndex)$/;

/** For `JSON.parse`, where editors may have written numbers as texts. */
export function readViewNumbers(name: string, value: unknown): unknown {
  if (typeof value !== 'string' || !NUMBERS.test(name)) return value;
  const number = Number.parseFloat(value);
  return Number.isNaN(number) ? undefined : number;
}
