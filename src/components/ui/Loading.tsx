import {
  ActivityIndicator,
  type ActivityIndicatorProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { palette } from '@/theme/palettes';

type Props = ActivityIndicatorProps & {
  /** Fills the parent with a white background, in every theme. */
  isFullScreen?: boolean;
  containerProps?: StyleProp<ViewStyle>;
};

/** The app's usual activity indicator. */
export function Loading({ isFullScreen = false, containerProps, ...indicatorProps }: Props) {
  return (
    <View style={[isFullScreen && styles.fullScreen, containerProps]}>
      <ActivityIndicator color="#999999" {...indicatorProps} />
    </View>
  );
}

const styles = StyleSheet.create({
  fullScreen: {
    alignItems: 'center',
    backgroundColor: palette.systemBackgroundPrimary,
    height: '100%',
    justifyContent: 'center',
    width: '100%',
  },
});
