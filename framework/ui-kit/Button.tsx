import { Text } from '@platform/media/text';
import type { ComponentType, Ref } from 'react';
import {
  ActivityIndicator,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableHighlight,
  type TouchableHighlightProps,
  View,
} from 'react-native';
import { darken } from './style/shade';

export type ButtonProps = Pick<
  TouchableHighlightProps,
  'accessibilityLabel' | 'accessibilityValue' | 'disabled' | 'onPress' | 'style'
> & {
  ref?: Ref<View>;
  title?: string;
  /** Renders an outline instead of a filled area. */
  light?: boolean;
  size?: keyof typeof heights;
  /** Shows a spinner instead of the title. The button can still be pressed. */
  loading?: boolean;
  titleStyle?: StyleProp<TextStyle>;
  /** The color while pressed. Defaults to a darker shade of the button's color. */
  underlayColor?: string;
};

type Props = ButtonProps & {
  /** Fills the button. With `light`, it colors the border and the title. */
  color: string;
  titleColor?: string;
  Spinner?: ComponentType;
};

/** The kit's button: filled or outlined. */
export function Button({
  color,
  light,
  loading,
  size = 'medium',
  Spinner = ActivityIndicator,
  style,
  title,
  titleColor,
  titleStyle,
  ...button
}: Props) {
  return (
    <TouchableHighlight
      accessibilityLabel={title}
      accessibilityRole="button"
      underlayColor={darken(color, 15)}
      {...button}
      style={[
        styles.container,
        light ? [styles.outlined, { borderColor: color }] : { backgroundColor: color },
        StyleSheet.flatten(style)?.height === undefined && heights[size],
        style,
      ]}
    >
      <View style={styles.content}>
        {loading ? (
          <Spinner />
        ) : (
          <Text style={[styles.title, { color: light ? color : titleColor }, fontSizes[size], titleStyle]}>
            {title}
          </Text>
        )}
      </View>
    </TouchableHighlight>
  );
}

const styles = StyleSheet.create({
  container: { alignItems: 'center', borderRadius: 3, justifyContent: 'center', paddingHorizontal: 10 },
  outlined: { borderWidth: StyleSheet.hairlineWidth },
  // Stretches the content in browsers, too.
  content: { alignItems: 'center', alignSelf: 'stretch', flexDirection: 'row', justifyContent: 'center' },
  title: { flexShrink: 1, textAlign: 'center' },
});

/** Minimum heights: a title with two lines or a large font needs more. */
const heights = StyleSheet.create({
  small: { minHeight: 28 },
  medium: { minHeight: 38 },
  large: { minHeight: 48 },
});

const fontSizes = StyleSheet.create({
  small: { fontSize: 12 },
  medium: { fontSize: 14 },
  large: { fontSize: 18 },
});
