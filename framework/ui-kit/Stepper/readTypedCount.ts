/** A limit of 0 is none. */
type Field = { prefix?: string; upperLimit?: number };

/** The count in a field that shows it after a prefix; nothing where there is none to be read. */
export function readTypedCount(text: string, { prefix = '', upperLimit }: Field): number | undefined {
  const isWhole = text.startsWith(prefix);
  // Its digits can no longer be told from the count's.
  if (!isWhole && /\d/.test(prefix)) return undefined;
  const digits = (isWhole ? text.slice(prefix.length) : text).replace(/\D/g, '');
  return digits ? Math.min(Number(digits), upperLimit || Infinity) : undefined;
}
