import { StyleSheet, useWindowDimensions } from 'react-native';
import { Skeleton } from '@/components/ui/Skeleton/Skeleton';

/** The outline of a widget, title and content, shown while the widget loads. */
export function WidgetGhost({ height }: { height: number }) {
  const width = useWindowDimensions().width - 2 * MARGIN;
  const bars = [
    { height: TITLE, left: MARGIN, top: MARGIN, width: width / 2 },
    { height: height - TITLE - 4 * MARGIN, left: MARGIN, top: TITLE + 2 * MARGIN, width },
  ];
  return <Skeleton bars={bars.filter((bar) => bar.height > 0)} height={height} style={styles.ghost} />;
}

const MARGIN = 20;
const TITLE = 16;

const styles = StyleSheet.create({
  ghost: { left: 0, overflow: 'hidden', position: 'absolute', right: 0, top: 0 },
});
