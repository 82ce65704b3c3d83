import type { RefCallback } from 'react';
import type { FieldDetails, Focusable } from './fieldHints.types';

export type Choice = { label: string; value: string };

/** The system's own select list. It invisibly covers the field that it fills, and opens on a tap. */
export type ChoicePickerProps = Pick<FieldDetails, 'error' | 'errorId' | 'required'> & {
  choices: readonly Choice[];
  selectedValue?: string;
  label?: string;
  onChoose: (value: string) => void;
  /** Called when the list opens, or when the field gets the keyboard's focus. */
  onOpen: () => void;
  onClose: () => void;
  ref?: RefCallback<Focusable>;
};
