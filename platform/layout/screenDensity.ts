/** The highest density for which there are files, in pixels per layout point. */
const MAX_DENSITY = 3;

function selectDensity(density: number, entry: unknown): void {
  if (typeof entry !== 'object' || entry === null) return;
  if (!('uri' in entry)) for (const nested of Object.values(entry)) selectDensity(density, nested);
  else if (typeof entry.uri === 'string') entry.uri = entry.uri.replace(/(@\dx)?(\.\w+)$/, `@${density}x$2`);
}

/**
 * Replaces a table's images with the files for this screen's density. The web build contains files for each density,
 * but lists only the lowest.
 */
export function selectImageDensity<T extends object>(images: T): T {
  const density = Math.min(Math.ceil(globalThis.devicePixelRatio ?? 1), MAX_DENSITY);
  if (density > 1) selectDensity(density, images);
  return images;
}
