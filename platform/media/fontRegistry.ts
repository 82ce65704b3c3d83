import type { FontData } from './fontRegistry.types';

/**
 * Registers a font under its family name, and returns the data that `restoreFont` needs. Fails for data that is not a
 * font.
 */
export async function registerFont({ name, data }: FontData): Promise<string> {
  const bytes = Uint8Array.from(atob(data), (char) => char.charCodeAt(0));
  document.fonts.add(await new FontFace(name, bytes).load());
  return data;
}

/** Registers a font again at a later start. */
export const restoreFont = registerFont;
