import { isObject } from '@framework/guards/isObject';
import type { ViewStyle } from 'react-native';

/** Measures how much the paddings and margins around a block take of its width. Editors may write numbers as texts. */

export const toNumber = (value: unknown): number => Number(value) || 0;

type Side = 'Bottom' | 'Left' | 'Right' | 'Top';

/** "paddingLeft" wins over "paddingHorizontal", and that over "padding". */
const readLength = (style: object, kind: 'margin' | 'padding', side: Side): number => {
  const axis = side === 'Left' || side === 'Right' ? 'Horizontal' : 'Vertical';
  const names = [kind + side, kind + axis, kind];
  return toNumber(names.map((name) => Reflect.get(style, name)).find((length) => length != null));
};

const getInset = (styles: readonly unknown[], side: Side): number =>
  styles
    .filter(isObject)
    .reduce((sum, style) => sum + readLength(style, 'padding', side) + readLength(style, 'margin', side), 0);

/** The paddings and margins of all styles together, at either side. */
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

/** The height that a box's style leaves for the blocks in it, if one is written. */
export function getInnerHeight(style: ViewStyle = {}): number | undefined {
  const height = style.height ?? style.minHeight;
  if (typeof height !== 'number') return undefined;
  return height - readLength(style, 'padding', 'Top') - readLength(style, 'padding', 'Bottom');
}

/** A length in points. A share is one of the room's length, and says nothing if that isn't known. */
export const toPoints = <T>(length: T, room?: number): T | number | undefined =>
  typeof length === 'string' && length.endsWith('%')
    ? room && (room * Number.parseFloat(length)) / 100
    : length;

/** The insets of a block, for the blocks inside it: they come on top of those of the card around it. */
export function addInsets(containerStyle: ViewStyle | undefined, cardContainerStyle: unknown): ViewStyle {
  const { left, right } = getSideInsets(containerStyle, cardContainerStyle);
  const { alignItems, alignSelf } = containerStyle ?? {};
  const height = getInnerHeight(containerStyle);
  return { alignItems, alignSelf, height, paddingLeft: left, paddingRight: right };
}
