import { fonts } from '@/theme/fonts';

/** The running text of a product's page. */
export const infoText = { fontFamily: fonts.secondary, fontSize: 12, letterSpacing: 0.5, lineHeight: 18 };

/** Its notes, in the letter case that they are written in. */
export const plainLook = { letterSpacing: 0.5, textTransform: 'none', type: 'proxima-xs' } as const;
