import { type Animated, StyleSheet, View } from 'react-native';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';
import { getDotRoom, PaginationItemDot } from './PaginationItemDot';
import { PaginationItemDotLine } from './PaginationItemDotLine';
import { PaginationLine } from './PaginationLine';

export type PaginationItemType = 'dot' | 'dot-line' | 'line';

export type PaginationProps = {
  length: number;
  /**
   * The carousel's position: a whole number at a page, and between the last page and `length` on the way to the first.
   */
  progressValue: Animated.Value;
  /** By default dots. They become a line when there are too many for the screen. */
  paginationItemType?: PaginationItemType;
  indicatorSize?: number;
  /** The width of the visible page's bar, for "dot-line". */
  activeWidth?: number;
  /** The space between the bars, for "dot-line". */
  spacing?: number;
};

/** The marks of a carousel's pages. They follow its position without rendering again. */
export function Pagination({ length, paginationItemType = 'dot', progressValue, ...look }: PaginationProps) {
  const { screenWidth } = useScreenDimensions();
  const hasRoom = length * getDotRoom(look.indicatorSize) <= screenWidth;
  if (paginationItemType === 'line' || (paginationItemType === 'dot' && !hasRoom)) {
    return <PaginationLine length={length} progress={progressValue} />;
  }
  const Item = paginationItemType === 'dot-line' ? PaginationItemDotLine : PaginationItemDot;
  return (
    <View style={styles.row}>
      {Array.from({ length }, (_, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a mark has no identity but its index.
        <Item index={index} key={index} length={length} progress={progressValue} {...look} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', justifyContent: 'center' } });
