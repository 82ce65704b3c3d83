import { type Animated, StyleSheet, View } from 'react-native';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';
import { getDotWidth, PaginationItemDot } from './PaginationItemDot';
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

/** A carousel's page indicators. They are animated without rendering again. */
export function Pagination({
  length,
  paginationItemType = 'dot',
  progressValue,
  ...itemProps
}: PaginationProps) {
  const { screenWidth } = useScreenDimensions();
  const fitsScreen = length * getDotWidth(itemProps.indicatorSize) <= screenWidth;
  if (paginationItemType === 'line' || (paginationItemType === 'dot' && !fitsScreen)) {
    return <PaginationLine length={length} progress={progressValue} />;
  }
  const Item = paginationItemType === 'dot-line' ? PaginationItemDotLine : PaginationItemDot;
  return (
    <View style={styles.row}>
      {Array.from({ length }, (_, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: an indicator is identified by its index.
        <Item index={index} key={index} length={length} progress={progressValue} {...itemProps} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', justifyContent: 'center' } });
