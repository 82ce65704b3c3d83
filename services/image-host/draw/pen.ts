type Stop = readonly [offset: number, color: string, opacity?: number];

/** Collects the gradients, patterns and clips of one image. Each is defined only once. */
export function createPen() {
  const defined = new Map<string, string>();

  function define(tag: string, attributes: string, content: string): string {
    const text = `${tag}|${attributes}|${content}`;
    const id = defined.get(text) ?? `d${defined.size}`;
    defined.set(text, id);
    return `url(#${id})`;
  }
  const stops = (list: readonly Stop[]) =>
    list
      .map(
        ([offset, color, opacity = 1]) =>
          `<stop offset="${offset}" stop-color="${color}" stop-opacity="${opacity}"/>`,
      )
      .join('');

  return {
    /** A gradient along a line. The coordinates are fractions of the shape's own box, from 0 to 1. */
    linear: ([x1, y1, x2, y2]: readonly [number, number, number, number], ...list: readonly Stop[]) =>
      define('linearGradient', `x1="${x1}" y1="${y1}" x2="${x2}" y2="${y2}"`, stops(list)),
    /** A gradient along a line, in the image's units. */
    across: ([x1, y1, x2, y2]: readonly [number, number, number, number], ...list: readonly Stop[]) =>
      define(
        'linearGradient',
        `gradientUnits="userSpaceOnUse" x1="${x1}" y1="${y1}" x2="${x2}" y2="${y2}"`,
        stops(list),
      ),
    radial: ([cx, cy, r]: readonly [number, number, number], ...list: readonly Stop[]) =>
      define('radialGradient', `cx="${cx}" cy="${cy}" r="${r}"`, stops(list)),
    clip: (path: string) => define('clipPath', '', `<path d="${path}"/>`),
    /** A repeated tile of the given size, rotated by `angle` degrees. */
    pattern: (width: number, height: number, content: string, angle = 0) =>
      define(
        'pattern',
        `width="${width}" height="${height}" patternUnits="userSpaceOnUse" patternTransform="rotate(${angle})"`,
        content,
      ),
    definitions: () =>
      [...defined]
        .map(([text, id]) => {
          const [tag = '', attributes = '', ...content] = text.split('|');
          return `<${tag} id="${id}" ${attributes}>${content.join('|')}</${tag}>`;
        })
        .join(''),
  };
}

/** The SVG definitions of an image: gradients, patterns and clips. */
export type Pen = ReturnType<typeof createPen>;
