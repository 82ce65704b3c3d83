import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

export type PageIndicatorProps = {
  itemsCount: number;
  /** The index of the highlighted dot. With an invalid index, no dot is highlighted. */
  currentIndex: number;
  style?: StyleProp<ViewStyle>;
  dotStyle?: StyleProp<ViewStyle>;
  dotActiveStyle?: StyleProp<ViewStyle>;
};

/** A row of dots, one for each page. */
export function PageIndicator({
  itemsCount,
  currentIndex,
  style,
  dotStyle,
  dotActiveStyle,
}: PageIndicatorProps) {
  const dots = Array.from({ length: itemsCount }, (_, index) => index);
  return (
    <View style={[styles.row, style]}>
      {dots.map((index) => {
        const isActive = index === currentIndex;
        return (
          <View
            key={index}
            style={[styles.dot, dotStyle, isActive && styles.active, isActive && dotActiveStyle]}
            testID={isActive ? 'active-dot' : 'dot'}
          />
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', width: '100%' },
  dot: { backgroundColor: '#ccc', borderRadius: 4, height: 8, margin: 10, width: 8 },
  active: { backgroundColor: '#777' },
});
