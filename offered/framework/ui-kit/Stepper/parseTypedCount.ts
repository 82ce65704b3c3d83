/** An upper limit of 0 means no limit. */
type Field = { prefix?: string; upperLimit?: number };

/** Parses the count from a field that shows it after a prefix. Returns undefined if it has no digits. */
export function parseTypedCount(text: string, { prefix = '', upperLimit }: Field): number | undefined {
  const hasPrefix = text.startsWith(prefix);
  // The prefix was edited, and its own digits cannot be distinguished from those of the count.
  if (!hasPrefix && /\d/.test(prefix)) return undefined;
  const digits = (hasPrefix ? text.slice(prefix.length) : text).replace(/\D/g, '');
  return digits ? Math.min(Number(digits), upperLimit || Infinity) : undefined;
}
