/** Reads an option that is a list, or one text with commas. From a text, only the allowed words are taken. */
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
