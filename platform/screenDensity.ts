/** The most pixels for each layout point that pictures are drawn with. */
const DENSEST = 3;

function pointTo(density: number, entry: unknown): void {
  if (typeof entry !== 'object' || entry === null) return;
  if (!('uri' in entry)) for (const inner of Object.values(entry)) pointTo(density, inner);
  else if (typeof entry.uri === 'string') entry.uri = entry.uri.replace(/(@\dx)?(\.\w+)$/, `@${density}x$2`);
}

/**
 * Points the pictures of a table at the files made for this screen. The browser's build serves the file of every
 * density, but names the coarsest one alone.
 */
export function fitToScreen<T extends object>(pictures: T): T {
  const density = Math.min(Math.ceil(globalThis.devicePixelRatio ?? 1), DENSEST);
  if (density > 1) pointTo(density, pictures);
  return pictures;
}
