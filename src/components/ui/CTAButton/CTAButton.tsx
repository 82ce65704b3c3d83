import { InViewContext } from '@framework/ui-kit/state/InViewContext';
import { memo, type ReactNode, use, useRef } from 'react';
import { Image, type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { Pressable } from '@/components/ui/Pressable';
import { Rotating } from '@/components/ui/Rotating';
import { rememberPressedButton } from '@/components/ui/showToast/toastPosition';
import { Text, type TextProps } from '@/components/ui/Text/Text';
import type { TextType } from '@/components/ui/Text/textTypes';
import { attempt } from '@/core/utilities/attempt';
import { assetsImages } from '@/theme/images/assetsImages';
import { createStyles, useStyles } from '@/theme/styles';

export type CTAButtonProps = {
  text?: string;
  /** Called on press. Thrown errors and rejections are logged. */
  handleOnPress?: () => unknown;
  type?: 'primary' | 'secondary' | 'tertiary';
  textType?: TextType;
  textProps?: TextProps;
  style?: StyleProp<ViewStyle>;
  styleText?: StyleProp<TextStyle>;
  disabled?: boolean;
  /** Whether a toggle button is on. */
  selected?: boolean;
  /** Shows a spinner instead of the text. */
  loading?: boolean;
  /** For a button whose style makes it light. By default, the spinner suits the button's type. */
  hasBlackSpinner?: boolean;
  hint?: string;
  /** Replaces the text. */
  children?: ReactNode;
};

/** Extends the touch area to the height that a finger needs. */
const HIT_SLOP = { top: 2, bottom: 2 };

/** The app's usual button. */
export const CTAButton = memo(function CTAButton({
  children,
  disabled = false,
  handleOnPress,
  hasBlackSpinner = false,
  hint,
  loading = false,
  selected,
  style,
  styleText,
  text,
  textProps,
  textType = 'proxima-medium-2xs',
  type = 'primary',
}: CTAButtonProps) {
  const { palette, styles, theme } = useStyles(stylesFactory);
  const button = useRef<View>(null);
  // Primary buttons are dark in both themes.
  const isLight = theme !== 'dark' && type !== 'primary';
  const press = () => {
    rememberPressedButton(button);
    return attempt(handleOnPress);
  };
  return (
    <Pressable
      accessibilityHint={hint}
      accessibilityLabel={text}
      accessibilityRole="button"
      aria-busy={loading}
      aria-selected={selected}
      disabled={disabled || loading}
      hitSlop={HIT_SLOP}
      onPress={press}
      ref={button}
      style={[styles.wrap, styles[type], disabled && styles.disabledButton, style]}
    >
      {loading ? (
        <Spinner isBlack={isLight || hasBlackSpinner} />
      ) : (
        <View style={styles.content}>
          {children ?? (
            <Text
              color={palette[labelColors[type]]}
              letterSpacingPercentage={0.2}
              // Larger text would not fit into the button in two lines.
              maxFontSizeMultiplier={1.6}
              numberOfLines={2}
              style={[styles.label, disabled && styles.disabledText, styleText]}
              textAlign="center"
              type={textType}
              {...textProps}
            >
              {text ?? ''}
            </Text>
          )}
        </View>
      )}
    </Pressable>
  );
});

const Spinner = ({ isBlack }: { isBlack: boolean }) => (
  <Rotating isRotating={use(InViewContext)} periodMs={1000}>
    <Image source={isBlack ? assetsImages.loaderBlack : assetsImages.loaderWhite} testID="spinner" />
  </Rotating>
);

const labelColors = {
  primary: 'textButtonLabelPrimary',
  secondary: 'textButtonLabelSecondary',
  tertiary: 'textLinkPrimary',
} as const;

const stylesFactory = createStyles((palette) => ({
  wrap: {
    alignItems: 'center',
    borderWidth: 1,
    flexDirection: 'row',
    height: 42,
    justifyContent: 'center',
  },
  primary: { backgroundColor: palette.buttonPrimary, borderColor: palette.buttonPrimary },
  secondary: {
    backgroundColor: palette.systemBackgroundPrimary,
    borderColor: palette.buttonBorderSecondary,
  },
  tertiary: { backgroundColor: palette.buttonTertiary, borderWidth: 0 },
  disabledButton: { backgroundColor: palette.buttonInactive, borderColor: palette.buttonInactive },
  disabledText: { color: palette.textSecondary },
  content: {
    alignItems: 'center',
    flexDirection: 'row',
    flexShrink: 1,
    justifyContent: 'center',
    paddingHorizontal: 8,
  },
  label: { flexShrink: 1 },
}));
