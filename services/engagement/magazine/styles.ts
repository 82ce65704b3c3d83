import { bilingualSize } from '../bilingual';

/* The magazine's fonts, colors and spacing. */

const sans = 'Work Sans';
const serif = 'Gelasio Medium';

export const black = '#1f2022';
export const cream = '#f4f1ec';
export const white = '#ffffff';
export const gray = '#6d675f';

export const textStyles = {
  hero: {
    color: white,
    fontFamily: serif,
    fontSize: bilingualSize(38, 30),
    lineHeight: bilingualSize(42, 40),
  },
  title: { color: black, fontFamily: serif, fontSize: bilingualSize(30, 25), lineHeight: 36 },
  heading: { color: black, fontFamily: serif, fontSize: bilingualSize(22, 20), lineHeight: 29 },
  eyebrow: {
    color: gray,
    fontFamily: sans,
    fontSize: 12,
    fontWeight: '600',
    letterSpacing: 1,
    lineHeight: 16,
    textTransform: 'uppercase',
  },
  body: { color: black, fontFamily: sans, fontSize: 16, lineHeight: 25 },
  small: { color: gray, fontFamily: sans, fontSize: 14, lineHeight: 20 },
  button: {
    color: white,
    fontFamily: 'ProximaNova-Medium',
    fontSize: 10,
    fontWeight: '500',
    letterSpacing: 2,
    lineHeight: 14,
    textAlign: 'center',
    textTransform: 'uppercase',
  },
  link: { color: black, fontFamily: sans, fontSize: 14, fontWeight: '600', lineHeight: 20 },
  product: { color: black, fontFamily: sans, fontSize: 12, lineHeight: 16 },
} as const;

/** The horizontal space between text and the edge of the screen. */
export const SCREEN_PADDING = 20;

export const horizontalPadding = { paddingLeft: SCREEN_PADDING, paddingRight: SCREEN_PADDING };
export const blockPadding = { ...horizontalPadding, paddingBottom: 12, paddingTop: 12 };

const buttonBase = { alignItems: 'center', borderWidth: 1, paddingHorizontal: 22, paddingVertical: 14 };
const darkButtonText = { ...textStyles.button, color: black };

/** Buttons in the style of the shop, whose products appear among the posts. */
export const buttons = {
  dark: {
    buttonStyle: { ...buttonBase, backgroundColor: '#333333', borderColor: '#333333' },
    textStyle: textStyles.button,
  },
  plain: { buttonStyle: { ...buttonBase, borderColor: black }, textStyle: darkButtonText },
  light: {
    buttonStyle: { ...buttonBase, backgroundColor: white, borderColor: white },
    textStyle: darkButtonText,
  },
} as const;

/** A link with an arrow, tall enough to be pressed with a finger. */
export const arrowLink = {
  buttonStyle: { paddingVertical: 12 },
  containerStyle: { ...horizontalPadding, justifyContent: 'flex-start' },
  icon: { type: 'rightArrow' },
  textStyle: textStyles.link,
} as const;

/** The white disc behind a story's back arrow, which would be hard to see on images and text. */
export const backArrowStyle = {
  alignItems: 'center',
  backgroundColor: white,
  borderRadius: 22,
  boxShadow: '0 1px 6px #00000026',
  height: 44,
  justifyContent: 'center',
  left: 5,
  padding: 0,
  top: 52,
  width: 44,
} as const;
