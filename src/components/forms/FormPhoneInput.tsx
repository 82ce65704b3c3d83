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
  const [lastEntry, setLast] = useState<PhoneEntry>({ text: value });
  // The form may have changed the value since.
  const entry = lastEntry.text === value ? lastEntry : { text: value };
  const updateEntry = (next: PhoneEntry) => {
    setLast(next);
    if (next.text !== value) setFormField(props.formFieldName, next.text);
  };
  return (
    <FormTextInput
      {...props}
      onBlur={(event) => {
        updateEntry(formatPhone(entry));
        onBlur?.(event);
      }}
      setFormField={(_name, text) => updateEntry(changePhone(entry, text))}
      value={value}
    />
  );
}
