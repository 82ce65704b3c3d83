/** The platform's own size counts in place of a size of 0. */
export function cleanFontSize<S>(style: S): S | Omit<S, 'fontSize'> {
  if (typeof style !== 'object' || style === null || !('fontSize' in style) || style.fontSize !== 0)
    return style;
  const { fontSize: _none, ...rest } = style;
  return rest;
}

/** Whether a block is one element to a screen reader: something says what it is. */
export const isAccessible = (label?: unknown, role?: unknown, altText?: unknown): boolean =>
  Boolean(label || role || altText);
