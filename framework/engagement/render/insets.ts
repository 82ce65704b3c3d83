import { isObject } from '@framework/guards/isObject';
import type { ViewStyle } from 'react-native';

/** Measures how much the paddings and margins around a block take of its width. Editors may write numbers as texts. */

export const toNumber = (value: unknown): number => Number(value) || 0;

type Side = 'Left' | 'Right';

/** "paddingLeft" wins over "paddingHorizontal", and that over "padding". */
const readLength = (style: object, kind: 'margin' | 'padding', side: Side): number => {
  const names = [kind + side, `${kind}Horizontal`, kind];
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

/** The insets for the blocks inside a block: its own, and those of the card around it. */
export function addInsets(containerStyle: unknown, cardContainerStyle: unknown): ViewStyle {
  const { left, right } = getSideInsets(containerStyle, cardContainerStyle);
  return { paddingLeft: left, paddingRight: right };
}
