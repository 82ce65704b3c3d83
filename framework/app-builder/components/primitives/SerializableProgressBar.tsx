import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { type ColorValue, StyleSheet, View, type ViewStyle } from 'react-native';
import { AnchorView } from '../AnchorView';
import type { CommonProps } from '../commonProps';

type Props = Omit<CommonProps, 'children'> & {
  min?: number;
  max?: number;
  /** The progress, counted from 0 regardless of `min`. */
  value?: number;
  barBackgroundColor?: ColorValue;
  barBorderColor?: ColorValue;
  barBorderWidth?: number;
  barHeight?: ViewStyle['height'];
  barWidth?: ViewStyle['width'];
  progressColor?: ColorValue;
};

function BaseSerializableProgressBar({
  barBackgroundColor: backgroundColor,
  barBorderColor: borderColor,
  barBorderWidth: borderWidth,
  barHeight: height,
  barWidth: width,
  max = 0,
  min = 0,
  progressColor,
  style,
  value = 0,
  ...view
}: Props) {
  const percent = max === min ? 0 : (value / (max - min)) * 100;
  const barStyle = { backgroundColor, borderColor, borderWidth, height, width };
  return (
    <AnchorView {...view} style={[styles.bar, barStyle, style]}>
      <View style={[styles.fill, { backgroundColor: progressColor, height, width: `${percent}%` }]} />
    </AnchorView>
  );
}

export const SerializableProgressBar = bindComponent(BaseSerializableProgressBar, {
  max: 'number',
  min: 'number',
  value: 'number',
});

const styles = StyleSheet.create({
  bar: { alignSelf: 'center', borderRadius: 10 },
  fill: {
    borderBottomLeftRadius: 10,
    borderColor: '#000',
    borderTopLeftRadius: 10,
    flex: 1,
    flexDirection: 'row',
    padding: 0,
  },
});
