import type { RefCallback } from 'react';
import type { FieldDetails, Focusable } from './fieldHints.types';

export type DatePickerEvent = { type: 'set'; date: Date } | { type: 'cleared' } | { type: 'dismissed' };

/** The system's own calendar, up to today. It invisibly covers the field that it fills, and opens on a tap. */
export type DatePickerProps = Pick<FieldDetails, 'error' | 'errorId'> & {
  /** The selected date, at midnight. */
  date?: Date;
  /** The date at which the calendar opens if none is selected. */
  startsAt: Date;
  label: string;
  /** The label of the button that clears the date, if the system's calendar needs one. */
  clearLabel: string;
  onEvent: (event: DatePickerEvent) => void;
  onOpen: () => void;
  ref?: RefCallback<Focusable>;
};
