import { Pressable } from '@platform/controls/pressable';
import { type ImageStyle, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { translate } from '../feedHandlers';

type Props = {
  onPress?: () => void;
  /** The styles of the arrow and of its position, as set by the story. */
  arrowStyle?: StyleProp<ImageStyle>;
  positionStyle?: StyleProp<ViewStyle>;
};

/** The button that closes a story. */
export function BackButton({ arrowStyle, onPress, positionStyle }: Props) {
  const { tintColor = '#000', ...rest } = StyleSheet.flatten(arrowStyle) ?? {};
  return (
    <Pressable
      accessibilityLabel={translate('back')}
      accessibilityRole="button"
      onPress={onPress}
      style={[styles.button, positionStyle]}
    >
      <View style={[styles.arrow, rest]}>
        <Svg height="100%" viewBox="0 0 14 25" width="100%">
          <Path d="M12.5 1.5L1.5 12.5L12.5 23.5" fill="none" stroke={tintColor} strokeWidth={2} />
        </Svg>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  arrow: { height: 25, width: 14 },
  button: { left: 8, padding: 12, position: 'absolute', top: 50, zIndex: 10 },
});
