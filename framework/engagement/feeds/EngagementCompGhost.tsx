import { Skeleton } from '@framework/ui-kit/Skeleton';
import { type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';

type Props = {
  backgroundColor?: string;
  /** The color that fades in and out over the background. */
  foregroundColor?: string;
  height?: number;
  style?: StyleProp<ViewStyle>;
};

const WIDTH = 335;

/** The skeleton of a loading feed: an image, two lines of text, and the next image. */
export function EngagementCompGhost({
  backgroundColor = '#EFEFEF',
  foregroundColor = '#F9F9F9',
  height = 839,
  style,
}: Props) {
  const width = Math.min(useWindowDimensions().width, WIDTH);
  const bars = [
    { height: 366, width },
    { height: 23, top: 376, width },
    { height: 23, top: 406, width: 142 },
    { height: 366, top: 466, width },
  ];
  return (
    <View style={style}>
      <Skeleton
        bars={bars.map((bar) => ({ ...bar, radius: 4 }))}
        color={backgroundColor}
        height={height}
        highlight={foregroundColor}
        style={styles.outline}
      />
    </View>
  );
}

const styles = StyleSheet.create({ outline: { alignSelf: 'center', overflow: 'hidden' } });
