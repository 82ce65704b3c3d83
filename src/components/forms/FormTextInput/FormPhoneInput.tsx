import { changePhone } from '@/components/forms/phone';
import { FormTextInput, type FormTextInputProps } from './FormTextInput';

/** A form's field for a phone number, which is formatted while the shopper types. */
export function FormPhoneInput<Name extends string>({
  setFormField,
  value,
  ...props
}: FormTextInputProps<Name>) {
  return (
    <FormTextInput
      {...props}
      setFormField={(name, text) => setFormField(name, changePhone(value, text))}
      value={value}
    />
  );
}
