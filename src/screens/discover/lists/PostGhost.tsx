import { StyleSheet, useWindowDimensions } from 'react-native';
import { Skeleton } from '@/components/ui/Skeleton';

type Props = {
  height: number;
  /** The number of skeletons, one below the other. */
  count?: number;
};

/** The skeleton of a post, with title and content, while its page loads. */
export function PostGhost({ count = 1, height }: Props) {
  const width = useWindowDimensions().width - 2 * MARGIN;
  const bars = Array.from({ length: count }, (_, index) => index * height).flatMap((top) => [
    { height: TITLE_HEIGHT, left: MARGIN, top: top + MARGIN, width: width / 2 },
    { height: height - TITLE_HEIGHT - 4 * MARGIN, left: MARGIN, top: top + TITLE_HEIGHT + 2 * MARGIN, width },
  ]);
  return (
    <Skeleton bars={bars.filter((bar) => bar.height > 0)} height={count * height} style={styles.ghost} />
  );
}

const MARGIN = 20;
const TITLE_HEIGHT = 16;

const styles = StyleSheet.create({
  ghost: {
    left: 0,
    overflow: 'hidden',
    // A pull-to-refresh gesture stays on the post when the skeleton is removed.
    pointerEvents: 'none',
    position: 'absolute',
    right: 0,
    top: 0,
  },
});
