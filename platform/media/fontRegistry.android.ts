import { requireNativeModule } from 'expo';
import type { FontData } from './fontRegistry.types';

type ContentFonts = { register(name: string, data: string): Promise<void> };

/** Registers a font under its family name, also for the next starts. Fails for data that is not a font. */
export const registerFont = ({ name, data }: FontData): Promise<void> =>
  requireNativeModule<ContentFonts>('ContentFonts').register(name, data);

/** Does nothing, since the app's own fonts are installed with it. */
export async function fetchFonts(): Promise<void> {}
