import { type Animated, StyleSheet, View } from 'react-native';
import { PaginationItemDot } from './PaginationItemDot';
import { PaginationItemDotLine } from './PaginationItemDotLine';
import { PaginationLine } from './PaginationLine';

export type PaginationItemType = 'dot' | 'dot-line' | 'line';

export type PaginationProps = {
  /** How many pages there are. */
  length: number;
  /** Where the carousel is: whole at a page, and between the last page and `length` on its way round to the first. */
  progressValue: Animated.Value;
  paginationItemType?: PaginationItemType;
  indicatorSize?: number;
  /** How wide the bar of the page on show is, for "dot-line". */
  activeWidth?: number;
  /** Between the bars, for "dot-line". */
  spacing?: number;
};

/** The marks of a carousel's pages. They follow its progress without being drawn anew. */
export function Pagination({ length, paginationItemType, progressValue, ...look }: PaginationProps) {
  if (paginationItemType === 'line') return <PaginationLine length={length} progress={progressValue} />;
  const Item = paginationItemType === 'dot-line' ? PaginationItemDotLine : PaginationItemDot;
  return (
    <View style={styles.row}>
      {Array.from({ length }, (_, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a mark is nothing but its place.
        <Item index={index} key={index} length={length} progress={progressValue} {...look} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', justifyContent: 'center' } });
