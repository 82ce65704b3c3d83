import type { ViewStyle } from 'react-native';

const places = new Map<unknown, 'flex-start' | 'center' | 'flex-end'>([
  ['top', 'flex-start'],
  ['left', 'flex-start'],
  ['center', 'center'],
  ['bottom', 'flex-end'],
  ['right', 'flex-end'],
]);

/** Turns an editors' word for an alignment into one of the layout's. Returns undefined for unknown words. */
export const toPlace = (alignment: unknown) => places.get(alignment);

/**
 * The style of a view that fills the width of its box, also where that is as wide as its content: there, a phone takes
 * `flex: 1` for nothing, and a browser "100%".
 */
export const FILLING = { maxWidth: '100%', width: 2000 } as const;

/** The style of a view around one that fills its box. Otherwise a browser makes it too wide. */
export const WITHIN_BOX = { maxWidth: '100%' } as const;

/** Lets a block in a row grow from the width of its text. By `flex` alone, it may stay without any. */
export const growFromText = ({ flex, ...style }: ViewStyle = {}): ViewStyle =>
  flex ? { ...style, flexBasis: 'auto', flexGrow: flex } : style;

/** The style of a cell that takes the rest of its row, but keeps its width where the row is as wide as its content. */
export const REST_OF_ROW = { flexGrow: 1, flexShrink: 1 } as const;
