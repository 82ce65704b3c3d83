import type { ViewStyle } from 'react-native';

/**
 * Where a row has too little room, longer texts and images yield. Short texts, such as a price, and buttons keep their
 * width as long as these can give some. A phone counts with seven digits: a larger factor would hide that of the
 * others.
 */
export const YIELDING = { flexShrink: 100_000 } as const;
export const LASTING = { flexShrink: 1, maxWidth: '100%' } as const;

type Placed = {
  readonly cardContainerStyle?: ViewStyle;
  readonly containerStyle?: ViewStyle;
  readonly fromComponentRow?: boolean;
};

/** Whether a block stands beside others: in a row of blocks, or in a card whose style makes it a row. */
export const isInRow = ({ cardContainerStyle, fromComponentRow }: Placed): boolean =>
  fromComponentRow || String(cardContainerStyle?.flexDirection).startsWith('row');

/**
 * Whether a block is as wide as its words: beside others, or where it or what is around it is aligned. Otherwise it fills
 * its room.
 */
export function isAsWideAsText(block: Placed): boolean {
  const { alignItems = 'stretch', alignSelf } = block.cardContainerStyle ?? {};
  return isInRow(block) || Boolean(block.containerStyle?.alignSelf ?? alignSelf) || alignItems !== 'stretch';
}

const SHORT = 12;
/** A blank, or a letter of a script that breaks lines anywhere. */
const BREAK = /[\s\u2e80-\uffff]/;

/** Whether a text can go on in a second line without looking broken. */
export const canWrap = (words = ''): boolean => words.length > SHORT && BREAK.test(words);
