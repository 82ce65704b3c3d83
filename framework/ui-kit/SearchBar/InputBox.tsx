import { images } from '@framework/ui-kit/images/images';
import { grays } from '@framework/ui-kit/style/palette';
import type { Ref } from 'react';
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  TextInput,
  type TextInputProps,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { parts, style as sheet } from './styles';

export type InputBoxProps = {
  placeholder?: string;
  accessibilityLabel?: string;
  /** Laid over all that the bar itself asks of the field. */
  inputProps?: TextInputProps;
  inputTextStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  showSearchIcon?: boolean;
  searchIcon?: ImageSourcePropType;
  searchIconStyle?: StyleProp<ImageStyle>;
  /** With any mode but "never" a button empties the field. */
  clearButtonMode?: TextInputProps['clearButtonMode'];
  clearIcon?: ImageSourcePropType;
  clearIconStyle?: StyleProp<ImageStyle>;
  clearIconWrapper?: StyleProp<ViewStyle>;
  showRightBtnIcon?: boolean;
  rightBtnIcon?: ImageSourcePropType;
  rightBtnIconStyle?: StyleProp<ImageStyle>;
  rightBtnStyle?: StyleProp<ViewStyle>;
  /** By default it says what would be searched for. */
  rightBtnAccessibilityLabel?: string;
};

type Props = InputBoxProps &
  Pick<TextInputProps, 'onBlur' | 'onChangeText' | 'onFocus' | 'onSubmitEditing' | 'value'> & {
    clearLabel: string;
    hasText: boolean;
    input: Ref<TextInput>;
    isFocused: boolean;
    onClear: () => void;
    /** Without it the right image is no button. */
    onRightBtnPress?: () => void;
  };

/** The frame with the field, and what stands in it beside the field. */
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
    <View style={[sheet.inputContainer, containerStyle]}>
      {showSearchIcon && searchIcon && (
        <Image
          resizeMode="contain"
          source={searchIcon}
          style={[sheet.searchIcon, isFocused && sheet.searchIconFocused, searchIconStyle]}
        />
      )}
      <View style={parts.field}>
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
          style={[sheet.input, isClearable && parts.clearable, inputTextStyle]}
          underlineColorAndroid="transparent"
          value={value}
          {...inputProps}
        />
        {isClearable && hasText && (
          <TouchableOpacity
            accessibilityLabel={clearLabel}
            accessibilityRole="button"
            onPress={onClear}
            style={[sheet.clearIconWrapper, clearIconWrapper]}
          >
            <Image resizeMode="contain" source={clearIcon} style={[parts.clearIcon, clearIconStyle]} />
          </TouchableOpacity>
        )}
      </View>
      {rightImage && onRightBtnPress ? (
        <TouchableOpacity
          accessibilityLabel={rightBtnAccessibilityLabel}
          accessibilityRole="button"
          onPress={() => onRightBtnPress()}
          style={[parts.action, rightBtnStyle]}
        >
          {rightImage}
        </TouchableOpacity>
      ) : (
        rightImage
      )}
    </View>
  );
}
