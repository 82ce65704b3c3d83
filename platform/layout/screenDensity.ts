/** The highest density for which there are files, in pixels per layout point. */
const DENSEST = 3;

function pointTo(density: number, entry: unknown): void {
  if (typeof entry !== 'object' || entry === null) return;
  if (!('uri' in entry)) for (const inner of Object.values(entry)) pointTo(density, inner);
  else if (typeof entry.uri === 'string') entry.uri = entry.uri.replace(/(@\dx)?(\.\w+)$/, `@${density}x$2`);
}

/**
 * Replaces a table's images with the files for this screen's density. The web build contains files for each density,
 * but lists only the lowest.
 */
export function fitToScreen<T extends object>(images: T): T {
  const density = Math.min(Math.ceil(globalThis.devicePixelRatio ?? 1), DENSEST);
  if (density > 1) pointTo(density, images);
  return images;
}
