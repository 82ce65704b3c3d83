import { useState } from 'react';
import { changePhone, formatPhone, type PhoneEntry } from '@/components/forms/phone';
import { FormTextInput, type FormTextInputProps } from './FormTextInput';

/** A form field for a phone number, which is formatted while the shopper types, and when they leave the field. */
export function FormPhoneInput<Name extends string>({
  onBlur,
  setFormField,
  value,
  ...props
}: FormTextInputProps<Name>) {
  const [last, setLast] = useState<PhoneEntry>({ text: value });
  // The form may have filled in another number meanwhile.
  const entry = last.text === value ? last : { text: value };
  const enter = (next: PhoneEntry) => {
    setLast(next);
    if (next.text !== value) setFormField(props.formFieldName, next.text);
  };
  return (
    <FormTextInput
      {...props}
      onBlur={(event) => {
        enter(formatPhone(entry));
        onBlur?.(event);
      }}
      setFormField={(_name, text) => enter(changePhone(entry, text))}
      value={value}
    />
  );
}
