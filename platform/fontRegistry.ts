import type { FontData } from './fontRegistry.types';

/** Registers a font under its family name. Fails when the data is no font. */
export async function registerFont({ name, data }: FontData): Promise<void> {
  const bytes = Uint8Array.from(atob(data), (char) => char.charCodeAt(0));
  document.fonts.add(await new FontFace(name, bytes).load());
}

/** Sends for all of the page's fonts: a text that is drawn before its own is there stands in another one for a moment. */
export async function fetchFonts(): Promise<void> {
  await Promise.all([...document.fonts].map((font) => font.load()));
}
