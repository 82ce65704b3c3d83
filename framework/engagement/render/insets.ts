import { isObject } from '@framework/guards/isObject';
import type { ViewStyle } from 'react-native';

/* Calculates how much of a block's width its padding and margins take. Editors may enter numbers as strings. */

export const toNumber = (value: unknown): number => Number(value) || 0;

type Side = 'Bottom' | 'Left' | 'Right' | 'Top';

/** "paddingLeft" overrides "paddingHorizontal", which overrides "padding". */
const readLength = (style: object, kind: 'margin' | 'padding', side: Side): number => {
  const axis = side === 'Left' || side === 'Right' ? 'Horizontal' : 'Vertical';
  const names = [kind + side, kind + axis, kind];
  return toNumber(names.map((name) => Reflect.get(style, name)).find((length) => length != null));
};

const getInset = (styles: readonly unknown[], side: Side): number =>
  styles
    .filter(isObject)
    .reduce((sum, style) => sum + readLength(style, 'padding', side) + readLength(style, 'margin', side), 0);

/** Returns the sum of padding and margins of all styles on either side. */
export const getSideInsets = (...styles: readonly unknown[]) => ({
  left: getInset(styles, 'Left'),
  right: getInset(styles, 'Right'),
});

export function getHorizontalInsets(...styles: readonly unknown[]): number {
  const { left, right } = getSideInsets(...styles);
  return left + right;
}

export const getHorizontalMargins = (style: object = {}): number =>
  readLength(style, 'margin', 'Left') + readLength(style, 'margin', 'Right');

/** Returns the height that a box leaves for its children, if it is fixed. */
export function getInnerHeight(style: ViewStyle = {}): number | undefined {
  const height = style.height ?? style.minHeight;
  if (typeof height !== 'number') return undefined;
  return height - readLength(style, 'padding', 'Top') - readLength(style, 'padding', 'Bottom');
}

/** Converts a length to points. A percentage refers to `parentLength`, and is undefined without it. */
export const toPoints = <T>(length: T, parentLength?: number): T | number | undefined =>
  typeof length === 'string' && length.endsWith('%')
    ? parentLength && (parentLength * Number.parseFloat(length)) / 100
    : length;

/** Adds a block's insets to those of the enclosing card, for the blocks inside it. */
export function addInsets(containerStyle: ViewStyle | undefined, cardContainerStyle: unknown): ViewStyle {
  const { left, right } = getSideInsets(containerStyle, cardContainerStyle);
  const { alignItems, alignSelf } = containerStyle ?? {};
  const height = getInnerHeight(containerStyle);
  return { alignItems, alignSelf, height, paddingLeft: left, paddingRight: right };
}
