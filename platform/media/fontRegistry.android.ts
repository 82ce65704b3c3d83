import { requireNativeModule } from 'expo';
import type { FontData } from './fontRegistry.types';

type ContentFonts = {
  has(name: string): Promise<boolean>;
  register(name: string, data: string): Promise<void>;
};

const getFonts = () => requireNativeModule<ContentFonts>('ContentFonts');

/**
 * Registers a font under its family name. Returns no data for `restoreFont`, since the phone keeps the font. Fails for
 * data that is not a font.
 */
export async function registerFont({ name, data }: FontData): Promise<string> {
  await getFonts().register(name, data);
  return '';
}

/** Fails for a font that the phone no longer has. Stored fonts are registered natively as the app starts. */
export async function restoreFont({ name }: FontData): Promise<string> {
  if (await getFonts().has(name)) return '';
  throw new Error(`The phone has deleted the font ${name}.`);
}
