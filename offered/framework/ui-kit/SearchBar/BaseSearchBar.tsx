import { Pressable } from '@platform/controls/pressable';
import { type Ref, type RefObject, useImperativeHandle, useRef, useState } from 'react';
import {
  Animated,
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type TextInput,
  View,
  type ViewStyle,
} from 'react-native';
import { CancelButton, type CancelButtonProps } from './CancelButton';
import { InputBox, type InputBoxProps } from './InputBox';
import { style as styles } from './styles';

export type SearchBarHandle = { focusInput: () => void };

type OnFocusChange = (input: RefObject<TextInput | null>, container: RefObject<View | null>) => void;

export type SearchBarProps = CancelButtonProps &
  InputBoxProps & {
    ref?: Ref<SearchBarHandle>;
    /** The field's initial text. */
    initialValue?: string;
    style?: StyleProp<ViewStyle>;
    /** Called for typed text and the clear button, but not when submitting or canceling clears the field. */
    onChange?: (text: string) => void;
    onSubmit?: (text: string) => void;
    shouldClearOnSubmit?: boolean;
    onFocus?: OnFocusChange;
    onBlur?: OnFocusChange;
    /** Called by the button at the right end instead of submitting. */
    onRightBtnPress?: () => void;
    /** The side of the cancel button. True means the right side. */
    showCancel?: 'left' | 'right' | boolean;
    /** Otherwise, the cancel button is shown only while the field has focus. */
    cancelButtonAlwaysVisible?: boolean;
    cancelButtonWidth?: number;
    onCancel?: () => void;
    showLocator?: boolean;
    locateIcon?: ImageSourcePropType;
    locateIconStyle?: StyleProp<ImageStyle>;
    onLocateButtonPress?: () => void;
  };

type Props = SearchBarProps & {
  /** The buttons' labels for screen readers. */
  labels: { cancel: string; clear: string; locate: string; search: (text: string) => string };
  /** Displayed instead of the typed text. Submits and buttons still use the typed text. */
  value?: string;
};

const CANCEL_WIDTH = 75;
const SLIDE_MS = 200;

/** A search field with its buttons. The base of both the kit's and the app's search bar. */
export function BaseSearchBar({
  cancelButtonAlwaysVisible = false,
  cancelButtonWidth,
  initialValue,
  labels,
  locateIcon,
  locateIconStyle,
  onBlur,
  onCancel,
  onChange,
  onFocus,
  onLocateButtonPress,
  onRightBtnPress,
  onSubmit,
  ref,
  shouldClearOnSubmit = true,
  showCancel,
  showLocator,
  style,
  value,
  ...props
}: Props) {
  const openWidth = cancelButtonWidth || CANCEL_WIDTH;
  const [text, setText] = useState(initialValue || '');
  const [isFocused, setFocused] = useState(false);
  const [cancelWidth] = useState(() => new Animated.Value(cancelButtonAlwaysVisible ? openWidth : 0));
  const input = useRef<TextInput>(null);
  const container = useRef<View>(null);
  useImperativeHandle(ref, () => ({ focusInput: () => input.current?.focus() }), []);

  const animateCancelButton = (toValue: number) => {
    if (cancelButtonAlwaysVisible) return;
    Animated.timing(cancelWidth, { duration: SLIDE_MS, toValue, useNativeDriver: false }).start();
  };
  /** In a browser, a pressed button takes the focus from the field. It must not collapse during that press. */
  const stopCancelButtonAnimation = () => input.current?.isFocused() || cancelWidth.stopAnimation();
  const blurField = () => {
    input.current?.blur();
    // In a browser, the focus is already on the pressed button.
    animateCancelButton(0);
  };
  const handleChangeText = (typed: string) => {
    setText(typed);
    onChange?.(typed);
  };
  const handleSubmit = () => {
    onSubmit?.(text);
    blurField();
    if (shouldClearOnSubmit) setText('');
  };
  const handleClear = () => {
    blurField();
    handleChangeText('');
  };
  const handleCancel = () => {
    setText('');
    blurField();
    onCancel?.();
  };
  const handleFocus = () => {
    setFocused(true);
    onFocus?.(input, container);
    animateCancelButton(openWidth);
  };
  const handleBlur = () => {
    setFocused(false);
    onBlur?.(input, container);
  };

  if (showLocator && !locateIcon) console.warn('locateIcon is required to show locator');
  const cancelButton = (
    <CancelButton {...props} label={labels.cancel} onPress={handleCancel} width={cancelWidth} />
  );
  return (
    <View ref={container} style={[styles.container, style]}>
      <View
        onBlur={() => animateCancelButton(0)}
        onFocus={stopCancelButtonAnimation}
        style={styles.searchBarContainer}
      >
        {showCancel === 'left' && cancelButton}
        {showLocator && locateIcon && (
          <Pressable
            accessibilityLabel={labels.locate}
            accessibilityRole="button"
            onPress={() => onLocateButtonPress?.()}
            style={styles.locateButton}
          >
            <Image resizeMode="contain" source={locateIcon} style={[styles.locateIcon, locateIconStyle]} />
          </Pressable>
        )}
        <InputBox
          {...props}
          clearLabel={labels.clear}
          hasText={text !== ''}
          input={input}
          isFocused={isFocused}
          onBlur={handleBlur}
          onChangeText={handleChangeText}
          onClear={handleClear}
          onFocus={handleFocus}
          onRightBtnPress={onRightBtnPress ?? (onSubmit && handleSubmit)}
          onSubmitEditing={handleSubmit}
          rightBtnAccessibilityLabel={props.rightBtnAccessibilityLabel || labels.search(text)}
          value={value ?? text}
        />
        {(showCancel === true || showCancel === 'right') && cancelButton}
      </View>
    </View>
  );
}
