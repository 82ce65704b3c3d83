import type { ViewStyle } from 'react-native';
import type { CommonBlockProps } from '../blocks/defineBlock';
import { addInsets } from './insets';

const flexAlignments = new Map<unknown, 'flex-start' | 'center' | 'flex-end'>([
  ['top', 'flex-start'],
  ['left', 'flex-start'],
  ['center', 'center'],
  ['bottom', 'flex-end'],
  ['right', 'flex-end'],
]);

/** Converts an alignment from the content to a flexbox value. Returns undefined for unknown ones. */
export const toFlexAlignment = (alignment: unknown) => flexAlignments.get(alignment);

/**
 * Fills the width of the parent, even if that is as wide as its content. In that case, native layout ignores `flex: 1`,
 * and browsers ignore "100%".
 */
export const FULL_WIDTH = { maxWidth: '100%', width: 2000 } as const;

/** For the wrapper of a view that fills its parent. Otherwise browsers make it too wide. */
export const MAX_PARENT_WIDTH = { maxWidth: '100%' } as const;

/** Lets a block in a row grow from the width of its text. With `flex` alone, its width could be 0. */
export const growFromText = ({ flex, ...style }: ViewStyle = {}): ViewStyle =>
  flex ? { ...style, flexBasis: 'auto', flexGrow: flex } : style;

/** For a cell that takes the rest of its row, but keeps its width if the row is as wide as its content. */
export const REMAINING_WIDTH = { flexGrow: 1, flexShrink: 1 } as const;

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

/** Returns the props that a layout block passes to its children, apart from their own fields. */
export const getNestedProps = ({
  bgPadding,
  cardContainerStyle,
  containerStyle,
  feedType,
  reportsClicks,
}: CommonBlockProps): CommonBlockProps => ({
  bgPadding,
  cardContainerStyle: addInsets(containerStyle, cardContainerStyle),
  feedType,
  reportsClicks,
});
