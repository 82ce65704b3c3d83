import type { ViewStyle } from 'react-native';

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
