import type { RefCallback } from 'react';
import type { FieldDetails, Focusable } from './fieldHints.types';

export type Choice = { label: string; value: string };

/** The system's own list of choices. It lies invisibly over the field that it fills, and opens at a tap. */
export type ChoicePickerProps = Pick<FieldDetails, 'error' | 'errorId' | 'required'> & {
  choices: readonly Choice[];
  selectedValue?: string;
  /** The name of the field. */
  label?: string;
  onChoose: (value: string) => void;
  /** Called when the list opens, or when the keyboard's focus reaches the field. */
  onOpen: () => void;
  onClose: () => void;
  ref?: RefCallback<Focusable>;
};
