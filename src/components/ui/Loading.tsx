/*
 * Wraps React Native's activity indicator in a view and passes the indicator's props on, so that a
 * caller's `color` replaces the grey.
 */
import {
  ActivityIndicator,
  type ActivityIndicatorProps,
  type StyleProp,
  View,
  type ViewStyle,
} from 'react-native';

/**
 * Despite its name, `containerProps` is a style, applied to the surrounding view.
 */
type Props = ActivityIndicatorProps & { containerProps?: StyleProp<ViewStyle> };

/** The app's usual activity indicator. */
export const Loading = ({ containerProps, ...indicatorProps }: Props) => (
  <View style={containerProps}>
    <ActivityIndicator color="#999999" {...indicatorProps} />
  </View>
);
