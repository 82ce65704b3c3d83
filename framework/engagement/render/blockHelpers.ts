/** Removes a font size of 0 from a style, so that the platform's default applies. */
export function cleanFontSize<S>(style: S): S | Omit<S, 'fontSize'> {
  if (typeof style !== 'object' || style === null || !('fontSize' in style) || style.fontSize !== 0)
    return style;
  const { fontSize: _none, ...rest } = style;
  return rest;
}

/**
 * Returns whether a block is a single element for screen readers: only with a label, a role, or an alternative text.
 */
export const isAccessible = (label?: unknown, role?: unknown, altText?: unknown): boolean =>
  Boolean(label || role || altText);
