import type { ViewStyle } from 'react-native';

/**
 * If a row is too narrow, longer text and images shrink first. Short text, such as a price, and buttons keep their
 * width as long as the others can shrink. Native layout uses seven-digit precision, so a larger factor would cancel out
 * that of the others.
 */
export const SHRINK_FIRST = { flexShrink: 100_000 } as const;
export const SHRINK_LAST = { flexShrink: 1, maxWidth: '100%' } as const;

export type LayoutProps = {
  readonly cardContainerStyle?: ViewStyle;
  readonly containerStyle?: ViewStyle;
  readonly fromComponentRow?: boolean;
};

/** Returns whether a block has siblings beside it: in a row of blocks, or in a card whose style makes it a row. */
export const isInRow = ({ cardContainerStyle, fromComponentRow }: LayoutProps): boolean =>
  fromComponentRow || String(cardContainerStyle?.flexDirection).startsWith('row');

/**
 * Returns whether a block is only as wide as its content: in a row, or if it or its parent sets an alignment. Otherwise
 * it fills the available width.
 */
export function isAsWideAsContent(block: LayoutProps): boolean {
  const { alignItems = 'stretch', alignSelf } = block.cardContainerStyle ?? {};
  return isInRow(block) || Boolean(block.containerStyle?.alignSelf ?? alignSelf) || alignItems !== 'stretch';
}

const SHORT_TEXT_LENGTH = 12;
/** Whitespace, or a character of a script that can wrap anywhere. */
const BREAK_OPPORTUNITY = /[\s\u2e80-\uffff]/;

/** Returns whether a text can wrap to a second line without looking broken. */
export const canWrap = (text = ''): boolean =>
  text.length > SHORT_TEXT_LENGTH && BREAK_OPPORTUNITY.test(text);
