/*
 * Defines constants that build on each other: colours go into the text styles, and both go into
 * the buttons. A change to `ink` therefore reaches titles, body text, links and buttons alike.
 */
import { size } from '../words';

/** How the magazine looks: its type, colours and spaces. */

const sans = 'Work Sans';
const serif = 'Gelasio Medium';

export const ink = '#1f2022';
export const paper = '#f4f1ec';
export const white = '#ffffff';
export const quiet = '#6d675f';

export const type = {
  hero: { color: white, fontFamily: serif, fontSize: size(38, 30), lineHeight: size(42, 40) },
  title: { color: ink, fontFamily: serif, fontSize: size(30, 25), lineHeight: 36 },
  heading: { color: ink, fontFamily: serif, fontSize: size(22, 20), lineHeight: 29 },
  eyebrow: {
    color: quiet,
    fontFamily: sans,
    fontSize: 12,
    fontWeight: '600',
    letterSpacing: 1,
    lineHeight: 16,
  },
  body: { color: ink, fontFamily: sans, fontSize: 16, lineHeight: 25 },
  small: { color: quiet, fontFamily: sans, fontSize: 14, lineHeight: 20 },
  button: { color: white, fontFamily: sans, fontSize: 14, fontWeight: '600', lineHeight: 20 },
  link: { color: ink, fontFamily: sans, fontSize: 14, fontWeight: '600', lineHeight: 20 },
} as const;

/** Between the edge of the screen and what is read. */
export const EDGE = 20;

export const sides = { paddingLeft: EDGE, paddingRight: EDGE };
export const row = { ...sides, paddingBottom: 12, paddingTop: 12 };

/**
 * Vertical padding of 13 twice and a line of 20 make a button 46 high, so a radius of 24 rounds
 * its ends fully. Larger text or padding needs a larger radius.
 */
const pill = { alignItems: 'center', borderRadius: 24, paddingHorizontal: 22, paddingVertical: 13 };

/**
 * `light` swaps the white of `type.button` for `ink`, since white text would vanish on its white
 * background.
 */
export const buttons = {
  dark: { buttonStyle: { ...pill, backgroundColor: ink }, textStyle: type.button },
  plain: { buttonStyle: { ...pill, borderColor: ink, borderWidth: 1 }, textStyle: type.link },
  light: { buttonStyle: { ...pill, backgroundColor: white }, textStyle: { ...type.button, color: ink } },
} as const;
