/** A list is taken as it is; of a text with commas between its words, the allowed words. */
export function parseConfigOption(
  allowed: readonly string[],
  value: readonly string[] | string | undefined,
): Set<string> {
  if (!value) return new Set();
  if (typeof value !== 'string') return new Set(value);
  return new Set(
    value
      .split(',')
      .map((word) => word.trim())
      .filter((word) => allowed.includes(word)),
  );
}
