/** Hashes a string to a 32-bit number. The seed uses it for values that look random but never change. */
export function getHash(text: string): number {
  let hash = 2166136261;
  for (let index = 0; index < text.length; index += 1) {
    hash = Math.imul(hash ^ text.charCodeAt(index), 16777619);
  }
  // Without this step, similar strings would have similar hashes.
  hash = Math.imul(hash ^ (hash >>> 15), 2246822507);
  return (hash ^ (hash >>> 13)) >>> 0;
}

export function pickByHash<T>(list: readonly T[], text: string): T {
  const value = list[getHash(text) % list.length];
  if (value === undefined) throw new Error(`Nothing to pick from for "${text}".`);
  return value;
}

export const getHandle = (text: string) =>
  text
    .toLowerCase()
    .normalize('NFD')
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-|-$/g, '');
