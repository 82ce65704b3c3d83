import { type CSSProperties, useState } from 'react';
import type { DatePickerProps } from './datePicker.types';

/** As the browser's field writes a day. */
const toText = (date: Date) =>
  [date.getFullYear(), date.getMonth() + 1, date.getDate()]
    .map((part) => String(part).padStart(2, '0'))
    .join('-');

/** A browser opens its calendar only where a day is chosen already: it does without `startsAt`. "Clear" stands in it. */
export function DatePicker({ date, label, onEvent, onOpen }: DatePickerProps) {
  const [typed, setTyped] = useState<string>();
  return (
    <input
      aria-label={label}
      max={toText(new Date())}
      // On the way to 1990 the field says 0199, which is no answer yet.
      min="1900-01-01"
      onBlur={() => {
        setTyped(undefined);
        onEvent({ type: 'dismissed' });
      }}
      onChange={({ target: { validity, value } }) => {
        setTyped(value);
        if (value && validity.valid) onEvent({ date: new Date(`${value}T00:00`), type: 'set' });
        // A day of which only a part is typed has no value, either.
        if (!value && !validity.badInput) onEvent({ type: 'cleared' });
      }}
      onClick={({ currentTarget }) => {
        onOpen();
        currentTarget.showPicker();
      }}
      onFocus={onOpen}
      style={unseen}
      type="date"
      value={typed ?? (date ? toText(date) : '')}
    />
  );
}

const unseen: CSSProperties = {
  cursor: 'pointer',
  height: '100%',
  inset: 0,
  opacity: 0,
  position: 'absolute',
  width: '100%',
};
