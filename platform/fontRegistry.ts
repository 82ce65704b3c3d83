import type { FontData } from './fontRegistry.types';

/** Registers a font under its family name. Fails when the data is no font. */
export async function registerFont({ name, data }: FontData): Promise<void> {
  const bytes = Uint8Array.from(atob(data), (char) => char.charCodeAt(0));
  document.fonts.add(await new FontFace(name, bytes).load());
}

/** Sends for a font of the page before there is any text in it: that would first be drawn in another one. */
export async function fetchFont(family: string, weight: number): Promise<void> {
  await document.fonts?.load(`${weight} 16px "${family}"`);
}
