import type { FontData } from './fontRegistry.types';

/** Registers a font under its family name. Fails when the data is no font. */
export async function registerFont({ name, data }: FontData): Promise<void> {
  const bytes = Uint8Array.from(atob(data), (char) => char.charCodeAt(0));
  document.fonts.add(await new FontFace(name, bytes).load());
}
