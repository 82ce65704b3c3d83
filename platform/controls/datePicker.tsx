import { getFieldHints } from '@platform/controls/fieldHints';
import { useState } from 'react';
import type { DatePickerProps } from './datePicker.types';
import { invisibleInputStyle } from './invisibleInputStyle';

/** Formats a date for the browser's date input. */
const toInputValue = (date: Date) =>
  [date.getFullYear(), date.getMonth() + 1, date.getDate()]
    .map((part) => String(part).padStart(2, '0'))
    .join('-');

/** The browser's date input. Its calendar can't open at another date, so `startsAt` is unused. */
export function DatePicker({ date, label, onEvent, onOpen, ref, ...details }: DatePickerProps) {
  const [typed, setTyped] = useState<string>();
  return (
    <input
      {...getFieldHints(details)}
      aria-label={label}
      max={toInputValue(new Date())}
      // Excludes dates such as 0199, which the input reports while the shopper types 1990.
      min="1900-01-01"
      onBlur={() => {
        setTyped(undefined);
        onEvent({ type: 'dismissed' });
      }}
      onChange={({ target: { validity, value } }) => {
        setTyped(value);
        if (value && validity.valid) onEvent({ date: new Date(`${value}T00:00`), type: 'set' });
        // An incompletely typed date has an empty value too, but counts as bad input.
        if (!value && !validity.badInput) onEvent({ type: 'cleared' });
      }}
      onClick={({ currentTarget }) => {
        onOpen();
        currentTarget.showPicker();
      }}
      onFocus={onOpen}
      ref={ref}
      style={invisibleInputStyle}
      type="date"
      value={typed ?? (date ? toInputValue(date) : '')}
    />
  );
}
