import { Pressable } from '@platform/controls/pressable';
import type { ReactNode } from 'react';
import { type ImageStyle, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { translate } from '../render/translations';

type Props = {
  onPress?: () => void;
  /** Renders another button instead of the arrow. */
  renderBackButton?: (leave: () => void) => ReactNode;
  /** The style of the arrow. */
  style?: StyleProp<ImageStyle>;
  /** The button's position set by the story. Overrides the screen's `backArrowPositionStyle`. */
  backArrowPosition?: StyleProp<ViewStyle>;
  backArrowPositionStyle?: StyleProp<ViewStyle>;
};

/** The button that closes a story. */
export function BackButton(props: Props) {
  const { backArrowPosition, backArrowPositionStyle, onPress, renderBackButton, style } = props;
  if (renderBackButton && onPress) return renderBackButton(onPress);
  const { tintColor = '#000', ...rest } = StyleSheet.flatten(style) ?? {};
  return (
    <Pressable
      accessibilityLabel={translate('back')}
      accessibilityRole="button"
      onPress={onPress}
      style={[backButtonPosition, backArrowPositionStyle, backArrowPosition]}
    >
      <View style={[styles.arrow, rest]}>
        <Svg height="100%" viewBox="0 0 14 25" width="100%">
          <Path d="M12.5 1.5L1.5 12.5L12.5 23.5" fill="none" stroke={tintColor} strokeWidth={2} />
        </Svg>
      </View>
    </Pressable>
  );
}

/** The button's default position, at the top left of the story. */
export const backButtonPosition = {
  left: 8,
  padding: 12,
  position: 'absolute',
  top: 50,
  zIndex: 10,
} as const;

const styles = StyleSheet.create({ arrow: { height: 25, width: 14 } });
