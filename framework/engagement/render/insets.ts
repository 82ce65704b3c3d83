import { isObject } from '@framework/guards/isObject';

/** What the styles around a block take of its width. Editors may write numbers as texts. */

const names = ['paddingLeft', 'marginLeft', 'paddingRight', 'marginRight'] as const;

export type Insets = { [name in (typeof names)[number]]?: number };

export const toNumber = (value: unknown): number => Number(value) || 0;

const getInset = (styles: readonly unknown[], side: 'Left' | 'Right'): number =>
  styles
    .filter(isObject)
    .reduce((sum, style) => sum + toNumber(style[`padding${side}`]) + toNumber(style[`margin${side}`]), 0);

/** How much all of them leave less, at either side. */
export const getSideInsets = (...styles: readonly unknown[]) => ({
  left: getInset(styles, 'Left'),
  right: getInset(styles, 'Right'),
});

export function getHorizontalInsets(...styles: readonly unknown[]): number {
  const { left, right } = getSideInsets(...styles);
  return left + right;
}

/** The insets for what lies in a block: those of the card around it, each with the block's own added. */
export function addInsets(containerStyle: unknown, cardContainerStyle: unknown): object {
  const own = isObject(containerStyle) ? containerStyle : {};
  if (!isObject(cardContainerStyle) || !Object.keys(cardContainerStyle).length) return own;
  const present = names.filter((name) => name in cardContainerStyle);
  return Object.fromEntries(
    present.map((name) => [name, toNumber(cardContainerStyle[name]) + toNumber(own[name])]),
  );
}
