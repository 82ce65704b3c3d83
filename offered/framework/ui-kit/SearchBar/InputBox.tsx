import { grays } from '@framework/ui-kit/style/palette';
import { images } from '@offered/framework/ui-kit/images/images';
import { Pressable } from '@platform/controls/pressable';
import type { Ref } from 'react';
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  TextInput,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { innerStyles, style as styles } from './styles';

export type InputBoxProps = {
  placeholder?: string;
  accessibilityLabel?: string;
  /** Override the props that the search bar passes to the field. */
  inputProps?: TextInputProps;
  inputTextStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  showSearchIcon?: boolean;
  searchIcon?: ImageSourcePropType;
  searchIconStyle?: StyleProp<ImageStyle>;
  /** Any value except "never" shows a button that clears the field. */
  clearButtonMode?: TextInputProps['clearButtonMode'];
  clearIcon?: ImageSourcePropType;
  clearIconStyle?: StyleProp<ImageStyle>;
  clearIconWrapper?: StyleProp<ViewStyle>;
  showRightBtnIcon?: boolean;
  rightBtnIcon?: ImageSourcePropType;
  rightBtnIconStyle?: StyleProp<ImageStyle>;
  rightBtnStyle?: StyleProp<ViewStyle>;
  /** The default label contains the text that the button would search for. */
  rightBtnAccessibilityLabel?: string;
};

type Props = InputBoxProps &
  Pick<TextInputProps, 'onBlur' | 'onChangeText' | 'onFocus' | 'onSubmitEditing' | 'value'> & {
    clearLabel: string;
    hasText: boolean;
    input: Ref<TextInput>;
    isFocused: boolean;
    onClear: () => void;
    /** Without this handler, the right image is not a button. */
    onRightBtnPress?: () => void;
  };

/** The frame of a search bar, with the text field and the icons and buttons beside it. */
export function InputBox({
  accessibilityLabel,
  clearButtonMode = 'never',
  clearIcon = images.clear,
  clearIconStyle,
  clearIconWrapper,
  clearLabel,
  containerStyle,
  hasText,
  input,
  inputProps,
  inputTextStyle,
  isFocused,
  onBlur,
  onChangeText,
  onClear,
  onFocus,
  onRightBtnPress,
  onSubmitEditing,
  placeholder,
  rightBtnAccessibilityLabel,
  rightBtnIcon,
  rightBtnIconStyle,
  rightBtnStyle,
  searchIcon,
  searchIconStyle,
  showRightBtnIcon,
  showSearchIcon,
  value,
}: Props) {
  const isClearable = clearButtonMode !== 'never';
  const rightImage = showRightBtnIcon && rightBtnIcon && (
    <Image resizeMode="contain" source={rightBtnIcon} style={rightBtnIconStyle} />
  );
  return (
    <View style={[styles.inputContainer, containerStyle]}>
      {showSearchIcon && searchIcon && (
        <Image
          resizeMode="contain"
          source={searchIcon}
          style={[styles.searchIcon, isFocused && styles.searchIconFocused, searchIconStyle]}
        />
      )}
      <View style={innerStyles.field}>
        <TextInput
          accessibilityLabel={accessibilityLabel || 'search bar'}
          clearButtonMode={clearButtonMode}
          onBlur={onBlur}
          onChangeText={onChangeText}
          onFocus={onFocus}
          onSubmitEditing={onSubmitEditing}
          placeholder={placeholder}
          placeholderTextColor={grays.six}
          ref={input}
          returnKeyType="search"
          style={[styles.input, isClearable && innerStyles.clearable, inputTextStyle]}
          underlineColorAndroid="transparent"
          value={value}
          {...inputProps}
        />
        {isClearable && hasText && (
          <Pressable
            accessibilityLabel={clearLabel}
            accessibilityRole="button"
            onPress={onClear}
            style={[styles.clearIconWrapper, clearIconWrapper]}
          >
            <Image resizeMode="contain" source={clearIcon} style={[innerStyles.clearIcon, clearIconStyle]} />
          </Pressable>
        )}
      </View>
      {rightImage && onRightBtnPress ? (
        <Pressable
          accessibilityLabel={rightBtnAccessibilityLabel}
          accessibilityRole="button"
          onPress={() => onRightBtnPress()}
          style={[innerStyles.action, rightBtnStyle]}
        >
          {rightImage}
        </Pressable>
      ) : (
        rightImage
      )}
    </View>
  );
}
