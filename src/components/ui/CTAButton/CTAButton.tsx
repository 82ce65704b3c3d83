import { playHaptic } from '@platform/device/haptics';
import type { HapticKind } from '@platform/device/haptics.types';
import { memo, type ReactNode, type Ref, useImperativeHandle, useRef } from 'react';
import {
  Image,
  type ImageSourcePropType,
  type StyleProp,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Loader } from '@/components/ui/Loader/Loader';
import { SpinnerType } from '@/components/ui/Loader/SpinnerType';
import { Loading } from '@/components/ui/Loading/Loading';
import { Pressable } from '@/components/ui/Pressable/Pressable';
import { rememberPressedButton } from '@/components/ui/showToast/toastPosition';
import { Text, type TextProps } from '@/components/ui/Text/Text';
import type { TextType } from '@/components/ui/Text/textTypes';
import { promiseGuard } from '@/core/guards/guards';
import { logError } from '@/core/logging/console';
import { assetsImages } from '@/theme/images/assetsImages';
import { useStyles } from '@/theme/styles';
import { useTheme } from '@/theme/ThemeProvider';
import { stylesFactory } from './styles';
import { CTAButtonTypes } from './types';

export type CTAButtonProps = {
  text?: string;
  /** Called on press. Thrown errors and rejections are logged. */
  handleOnPress?: () => unknown;
  type?: CTAButtonTypes;
  textType?: TextType;
  textProps?: TextProps;
  style?: StyleProp<ViewStyle>;
  styleText?: StyleProp<TextStyle>;
  disabled?: boolean;
  /** Whether a toggle button is on. */
  selected?: boolean;
  loading?: boolean;
  /** Shows the activity indicator instead of the rotating spinner while loading. */
  altLoading?: boolean;
  typeSpinner?: SpinnerType;
  customIconSpinner?: ImageSourcePropType;
  showLockIcon?: boolean;
  useHaptics?: boolean;
  activeOpacity?: number;
  hint?: string;
  buttonRef?: Ref<View>;
  children?: ReactNode;
};

/** Extends the touch area to the height that a finger needs. */
const HIT_SLOP = { top: 2, bottom: 2 };

/** Runs the press handler, and returns its haptic feedback: for a success, only if it returned a promise. */
async function runPress(handleOnPress: CTAButtonProps['handleOnPress']): Promise<HapticKind | undefined> {
  try {
    const result = handleOnPress?.();
    const isPromise = promiseGuard()(result);
    if (isPromise) await result;
    return isPromise || !handleOnPress ? 'success' : undefined;
  } catch (error) {
    logError(error);
    return 'error';
  }
}

/** The whole button, without `memo`. */
export function CTAButtonInner({
  type = CTAButtonTypes.primary,
  activeOpacity,
  buttonRef,
  disabled = false,
  handleOnPress,
  hint,
  loading = false,
  selected,
  style,
  text,
  useHaptics = false,
  ...content
}: CTAButtonProps) {
  const { styles } = useStyles(stylesFactory);
  const button = useRef<View>(null);
  useImperativeHandle<View | null, View | null>(buttonRef, () => button.current);

  const press = async () => {
    rememberPressedButton(button);
    const haptic = await runPress(handleOnPress);
    if (useHaptics && haptic) playHaptic(haptic);
  };

  return (
    <Pressable
      accessibilityHint={hint}
      accessibilityLabel={text}
      accessibilityRole="button"
      activeOpacity={activeOpacity || undefined}
      aria-busy={loading}
      aria-selected={selected}
      disabled={disabled || loading}
      hitSlop={HIT_SLOP}
      onPress={press}
      ref={button}
      style={[styles.wrap, styles[getVariant(type)], disabled && styles.disabledButton, style]}
    >
      {loading ? (
        <LoadingIndicator type={type} {...content} />
      ) : (
        <View style={styles.flexContainer}>
          {content.children ?? <Label disabled={disabled} text={text} type={type} {...content} />}
        </View>
      )}
    </Pressable>
  );
}

export const CTAButton = memo(CTAButtonInner);

const variants = {
  [CTAButtonTypes.primary]: 'primary',
  [CTAButtonTypes.secondary]: 'secondary',
  [CTAButtonTypes.tertiary]: 'tertiary',
} as const;

const getVariant = (type: CTAButtonTypes) => variants[type] ?? 'primary';

type ContentProps = CTAButtonProps & { type: CTAButtonTypes };

function LoadingIndicator({ altLoading, customIconSpinner, type, typeSpinner }: ContentProps) {
  const theme = useTheme();
  if (altLoading) return <Loading />;
  if (typeSpinner === SpinnerType.custom && customIconSpinner) {
    return <Loader customIconSpinner={customIconSpinner} typeSpinner={SpinnerType.custom} />;
  }
  // Primary buttons are dark in both themes. A tertiary one may have its own dark background.
  const isLight =
    theme !== 'dark' &&
    (type === CTAButtonTypes.secondary ||
      (type === CTAButtonTypes.tertiary && typeSpinner !== SpinnerType.white));
  const isBlack = typeSpinner === SpinnerType.black || isLight;
  return <Loader typeSpinner={isBlack ? SpinnerType.black : SpinnerType.white} />;
}

function Label({ disabled, showLockIcon, styleText, text, textProps, textType, type }: ContentProps) {
  const { palette, styles } = useStyles(stylesFactory);
  const colors = {
    primary: palette.textButtonLabelPrimary,
    secondary: palette.textButtonLabelSecondary,
    tertiary: palette.textLinkPrimary,
  };
  return (
    <>
      {showLockIcon && type !== CTAButtonTypes.secondary && (
        <Image source={assetsImages.lock} style={styles.lockIcon} />
      )}
      <Text
        color={colors[getVariant(type)]}
        letterSpacingPercentage={0.2}
        // Larger text would not fit into the button in two lines.
        maxFontSizeMultiplier={1.6}
        numberOfLines={2}
        style={[styles.label, disabled && styles.disabledText, styleText]}
        textAlign="center"
        type={textType ?? 'proxima-medium-2xs'}
        {...textProps}
      >
        {text ?? ''}
      </Text>
    </>
  );
}
