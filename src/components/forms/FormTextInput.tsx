/*
 * Renders a controlled text field with an optional title, a placeholder of its own and an error
 * line below. The text lives with the caller: a change goes out through `setFormField` with the
 * field's name, and comes back as `value`. The local state is whether the input has focus, and
 * together with `touched` and `disabledValidateOnTouch` it decides whether the caller's message
 * counts as an error. That one derived error then drives the title, the accessibility hints, the
 * border, the placeholder and the message, so that they agree.
 */
import { getFieldHints } from '@platform/controls/fieldHints';
import { type Ref, useId, useState } from 'react';
import {
  Image,
  TextInput as PlatformTextInput,
  type StyleProp,
  type TextInput,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Path, Svg } from 'react-native-svg';
import { Text } from '@/components/ui/Text/Text';
import { i18n, keys } from '@/i18n/i18n';
import { fonts } from '@/theme/fonts';
import { assetsImages } from '@/theme/images/assetsImages';
import { createStyles, useStyles } from '@/theme/styles';
import { FieldError, FieldTitle, getBoxStyles } from './fieldParts';

/**
 * `onChangeText`, `style` and `value` are left out of the platform's props because the field sets
 * them itself. The remaining ones are passed on to the input.
 */
export type FormTextInputProps<Name extends string> = Omit<
  TextInputProps,
  'onChangeText' | 'style' | 'value'
> & {
  /**
   * Handed back as the first argument of `setFormField`, so one setter can serve many fields.
   */
  formFieldName: Name;
  value: string;
  setFormField: (name: Name, text: string) => void;
  /** The validation error. It is shown after the shopper has left the field. */
  errorsMessage?: string;
  /**
   * Has no effect while the field has focus: the error waits until the focus is gone.
   */
  touched?: boolean;
  /** Shows the error immediately, even while the shopper types. */
  disabledValidateOnTouch?: boolean;
  /**
   * Adds the mark and the accessibility hint only. An empty field is not rejected here; that takes
   * an `errorsMessage` from the caller.
   */
  required?: boolean;
  title?: string;
  visualType?: 'default' | 'underline';
  containerStyles?: StyleProp<ViewStyle>;
  textInputStyles?: StyleProp<TextStyle>;
  errorMessageStyle?: StyleProp<TextStyle>;
  ref?: Ref<TextInput>;
};

/**
 * Created once and shared by the underlined fields, which works because a React element is
 * immutable and this one depends on no props or theme.
 */
const errorCircle = (
  <Svg fill="none" height={15} style={{ marginRight: 8 }} viewBox="0 0 15 15" width={15}>
    <Path
      d="M7.5 13.75a6.25 6.25 0 1 0 0-12.5 6.25 6.25 0 0 0 0 12.5ZM7.5 5v2.5M7.5 10h.01"
      stroke="#D22424"
      strokeLinecap="round"
      strokeLinejoin="round"
      strokeWidth={1.25}
    />
  </Svg>
);

/** A form field for a text. Spread the form's props for it: `{...form.text('city')}`. */
export function FormTextInput<Name extends string>({
  containerStyles,
  disabledValidateOnTouch = false,
  errorMessageStyle,
  errorsMessage,
  formFieldName,
  onBlur,
  onFocus,
  placeholder,
  ref,
  required = false,
  setFormField,
  textInputStyles,
  title,
  touched = false,
  value,
  visualType = 'default',
  ...inputProps
}: FormTextInputProps<Name>) {
  // The factory is a constant declared further down. That works because it is read when the
  // component renders, after the whole module has been evaluated.
  const { styles } = useStyles(stylesFactory);
  const [isFocused, setFocused] = useState(false);
  // The condition covers the whole `||` expression. With `touched` set, the message is hidden on
  // focus and returns on blur; with `disabledValidateOnTouch`, neither matters.
  const error = disabledValidateOnTouch || (touched && !isFocused) ? errorsMessage : undefined;
  // Given to both the input's hints and the error line, so that the two can be linked. The ID is
  // unique for each mounted field.
  const errorId = useId();
  const name = title ?? placeholder;
  const isUnderlined = visualType === 'underline';
  // Shown beside the title and, in an underlined field, before the placeholder. The boxed
  // placeholder never carries it.
  const requiredMark = required ? i18n.string(keys.inputTitles.required) : undefined;

  // The order of the props matters: a caller can replace the label and the keyboard type, but not
  // the hints, the capitalization or the handlers that follow the spread. The native placeholder
  // stays empty because the text is drawn as an overlay, which ignores touches so that a tap
  // reaches the input.
  return (
    <View style={[styles.container, containerStyles]}>
      {title && <FieldTitle hasError={Boolean(error)} mark={requiredMark} title={title} />}
      <View>
        <PlatformTextInput
          accessibilityLabel={name}
          keyboardType="default"
          {...inputProps}
          {...getFieldHints({
            contentType: inputProps.textContentType,
            error,
            errorId,
            name,
            required: required ? i18n.string(keys.accessibility.required) : undefined,
            value,
          })}
          autoCapitalize="none"
          onBlur={(event) => {
            // The caller's handler was taken out of `inputProps`, so it has to be called here by
            // hand, or it would be lost.
            setFocused(false);
            onBlur?.(event);
          }}
          onChangeText={(text) => setFormField(formFieldName, text)}
          onFocus={(event) => {
            setFocused(true);
            onFocus?.(event);
          }}
          placeholder=""
          // Without a ref, the keyboard's "next" skips a field that cannot be edited.
          ref={inputProps.editable === false ? undefined : ref}
          style={[
            styles.input,
            isUnderlined ? styles.underline : styles.box,
            !isUnderlined && (isFocused || error) && styles.thickBox,
            error && styles.invalid,
            textInputStyles,
          ]}
          underlineColorAndroid="transparent"
          value={value}
        />
        {value === '' && placeholder && (
          <View
            aria-hidden
            pointerEvents="none"
            style={[
              styles.placeholderRow,
              isUnderlined ? styles.underlinePlaceholder : styles.boxPlaceholder,
              isUnderlined && error && styles.underlineErrorPlaceholder,
            ]}
          >
            <Text
              numberOfLines={1}
              style={[styles.placeholder, isUnderlined && (error ? styles.errorText : styles.primaryText)]}
            >
              {isUnderlined && requiredMark}
              {placeholder}
            </Text>
          </View>
        )}
      </View>
      <FieldError
        icon={
          isUnderlined ? errorCircle : <Image source={assetsImages.warning} style={styles.boxErrorIcon} />
        }
        id={errorId}
        message={error}
        messageStyle={errorMessageStyle}
        name={name}
      />
    </View>
  );
}

/** Extra touch area above the text of an underlined field. */
const TOUCH_PADDING = 20;

const stylesFactory = createStyles((palette) => {
  // Shared by the input and the placeholder overlay, so that typed text looks the same as the
  // placeholder it replaces.
  const text = { fontFamily: fonts.primary, fontSize: 12, letterSpacing: 0.5 };
  return {
    container: { marginBottom: 30, width: '100%' },
    // The border shows the focus, so the browser's outline is off.
    input: { ...text, color: palette.textPrimary, outlineStyle: 'solid', outlineWidth: 0 },
    placeholder: { ...text, color: palette.textInactive, flexShrink: 1 },
    placeholderRow: { alignItems: 'center', flexDirection: 'row', position: 'absolute' },
    errorText: { color: palette.textError },
    primaryText: { color: palette.textPrimary },

    ...getBoxStyles(palette),
    boxPlaceholder: { bottom: 0, left: 20, right: 20, top: 0 },
    boxErrorIcon: { height: 11, marginRight: 5, marginTop: 2, width: 12 },

    underline: {
      borderBottomWidth: 1,
      borderColor: palette.bordersPrimary,
      marginTop: -TOUCH_PADDING,
      // A minimum, since a phone's larger text needs more.
      minHeight: 23 + TOUCH_PADDING,
      paddingBottom: 7,
      paddingHorizontal: 0,
      paddingTop: TOUCH_PADDING,
    },
    underlinePlaceholder: { left: 0, minHeight: 14, opacity: 0.5, right: 0, top: 0 },
    underlineErrorPlaceholder: { opacity: 1 },
  };
});
