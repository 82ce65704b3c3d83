import type { FontData } from './fontRegistry.types';

/** Registers a font under its family name. Fails for data that is not a font. */
export async function registerFont({ name, data }: FontData): Promise<void> {
  const bytes = Uint8Array.from(atob(data), (char) => char.charCodeAt(0));
  document.fonts.add(await new FontFace(name, bytes).load());
}

/**
 * Loads all fonts of the page ahead. Text that is drawn before its font has loaded shows in another one for a moment.
 */
export async function fetchFonts(): Promise<void> {
  await Promise.all([...document.fonts].map((font) => font.load()));
}
