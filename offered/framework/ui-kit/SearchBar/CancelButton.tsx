import { Pressable } from '@platform/controls/pressable';
import { Text } from '@platform/media/text';
import type { ReactNode } from 'react';
import {
  Animated,
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { innerStyles, style as styles } from './styles';

export type CancelButtonProps = {
  cancelTitle?: string;
  /** Replaces the title. */
  cancelImage?: ImageSourcePropType;
  cancelTitleStyle?: StyleProp<TextStyle>;
  cancelImageStyle?: StyleProp<ImageStyle>;
  cancelImageBoxStyle?: StyleProp<ViewStyle>;
  cancelContainerStyle?: StyleProp<ViewStyle>;
  /** Replaces the whole button. */
  renderCancelButton?: () => ReactNode;
};

type Props = CancelButtonProps & { label: string; onPress: () => void; width: Animated.Value };

/** The button that ends a search, in a box that expands and collapses. */
export function CancelButton({
  cancelContainerStyle,
  cancelImage,
  cancelImageBoxStyle,
  cancelImageStyle,
  cancelTitle,
  cancelTitleStyle,
  label,
  onPress,
  renderCancelButton,
  width,
}: Props) {
  if (renderCancelButton) return renderCancelButton();
  return (
    <Animated.View style={[innerStyles.cancelBox, { width }, cancelContainerStyle]}>
      <Pressable
        accessibilityLabel={label}
        accessibilityRole="button"
        onPress={onPress}
        style={[styles.rightButton, cancelImageBoxStyle]}
      >
        {cancelImage ? (
          <Image source={cancelImage} style={cancelImageStyle} />
        ) : (
          <Text
            ellipsizeMode="clip"
            // With a larger font, the default title would not fit into the default width.
            maxFontSizeMultiplier={1.6}
            numberOfLines={1}
            style={[innerStyles.cancelTitle, cancelTitleStyle]}
          >
            {cancelTitle || 'Cancel'}
          </Text>
        )}
      </Pressable>
    </Animated.View>
  );
}
