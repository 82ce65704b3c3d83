import type { TextInputProps } from 'react-native';

/** A control that can take the focus of the keyboard and of a screen reader. */
export type Focusable = { focus(): void };

/** Details of a field that React Native does not pass on to the device. */
export type FieldDetails = {
  contentType?: TextInputProps['textContentType'];
  error?: string;
  /** The id of the view that shows the error. */
  errorId?: string;
  name?: string;
  /** The word "required" in the shopper's language; undefined for an optional field. */
  required?: string;
  value?: string;
};
