/*
 * Renders a controlled text field and decides when the caller's validation message may be seen.
 * Text changes go out through `setFormField` and return as `value`, while two local flags record
 * whether the input has focus now and whether it ever had it. From these flags and the caller's
 * `touched` comes a single error value, which feeds the title, the accessibility hints, the styles
 * and the error line. The look comes from `TextInputStyles`, with a boxed and an underlined
 * variant.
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
import { ErrorIcon } from '@/components/forms/field/ErrorIcon';
import { FieldError } from '@/components/forms/field/FieldError';
import { FieldTitle } from '@/components/forms/field/FieldTitle';
import { Text } from '@/components/ui/Text/Text';
import { i18n, keys } from '@/i18n/i18n';
import { assetsImages } from '@/theme/images/assetsImages';
import { useStyles } from '@/theme/styles';
import { TextInputStyles } from './TextInputStyles';

export type FormTextInputProps<Name extends string> = Omit<
  TextInputProps,
  'onChangeText' | 'style' | 'value'
> & {
  formFieldName: Name;
  /**
   * An empty string, and nothing else, brings up the placeholder overlay. A single space already
   * hides it.
   */
  value: string;
  setFormField: (name: Name, text: string) => void;
  /** The validation error. It is shown after the shopper has left the field. */
  errorsMessage?: string;
  /**
   * Not required for showing an error, since the field also notices by itself that it has been
   * visited. It matters for fields the shopper never entered, such as after a failed submission.
   */
  touched?: boolean;
  /** Shows the error immediately, even while the shopper types. */
  disabledValidateOnTouch?: boolean;
  required?: boolean;
  title?: string;
  /**
   * Selects the border, the position and color of the placeholder, and the error icon.
   */
  visualType?: 'default' | 'underline';
  containerStyles?: StyleProp<ViewStyle>;
  /**
   * Applied after the field's own styles, so these win on a conflict, even over the error style.
   */
  textInputStyles?: StyleProp<TextStyle>;
  errorMessageStyle?: StyleProp<TextStyle>;
  /**
   * Not attached while `editable` is false, so the owner then has no element to focus.
   */
  ref?: Ref<TextInput>;
};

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
  const { styles } = useStyles(TextInputStyles);
  const [isFocused, setFocused] = useState(false);
  // Set on the first focus and never reset while the field is mounted, even if the caller sets
  // `touched` back to false.
  const [hasBeenFocused, setHasBeenFocused] = useState(false);
  // For an untouched field: nothing is shown at first, nothing during the first focus because
  // `isFocused` is true, and the message appears on blur because `hasBeenFocused` remains.
  const shouldShowError = disabledValidateOnTouch || ((touched || hasBeenFocused) && !isFocused);
  // An empty message becomes `undefined`, so it can't mark the field as invalid without a text to
  // show.
  const error = shouldShowError && errorsMessage ? errorsMessage : undefined;
  const errorId = useId();
  // Names the input for accessibility and is also passed to the error line. The placeholder stands
  // in when there is no title.
  const name = title ?? placeholder;
  const isUnderlined = visualType === 'underline';
  const requiredMark = required ? i18n.string(keys.inputTitles.required) : undefined;

  // Hints come after the caller's props and therefore override them, whereas the label and the
  // keyboard type come before and are mere defaults.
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
            setFocused(false);
            onBlur?.(event);
          }}
          onChangeText={(text) => setFormField(formFieldName, text)}
          onFocus={(event) => {
            setFocused(true);
            // Remembers the visit for the time after the blur, when `isFocused` alone could not
            // tell this field from one never entered.
            setHasBeenFocused(true);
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
          isUnderlined ? (
            <ErrorIcon style={styles.underlineErrorIcon} />
          ) : (
            <Image source={assetsImages.warning} style={styles.boxErrorIcon} />
          )
        }
        id={errorId}
        message={error}
        messageStyle={errorMessageStyle}
        name={name}
      />
    </View>
  );
}
