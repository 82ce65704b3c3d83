import { fonts } from '@/theme/fonts';

/** The style of body text on a product page. */
export const infoTextStyle = {
  fontFamily: fonts.secondary,
  fontSize: 12,
  letterSpacing: 0.5,
  lineHeight: 18,
};

/** The text props of notes, which keep their letter case. */
export const noteTextProps = { letterSpacing: 0.5, textTransform: 'none', type: 'proxima-xs' } as const;
