import { getFieldHints } from '@platform/controls/fieldHints';
import type { ChoicePickerProps } from './choicePicker.types';
import { invisibleInputStyle } from './invisibleInputStyle';

export function ChoicePicker({
  choices,
  label,
  onChoose,
  onClose,
  onOpen,
  ref,
  selectedValue,
  ...details
}: ChoicePickerProps) {
  const isSelected = choices.some(({ value }) => value === selectedValue);
  return (
    <select
      {...getFieldHints(details)}
      aria-label={label}
      onBlur={onClose}
      onChange={({ target }) => onChoose(target.value)}
      onFocus={onOpen}
      ref={ref}
      style={invisibleInputStyle}
      value={isSelected ? selectedValue : ''}
    >
      {/* Without an empty option, browsers preselect the first one. */}
      {!isSelected && <option hidden value="" />}
      {choices.map((choice) => (
        <option key={choice.value} value={choice.value}>
          {choice.label}
        </option>
      ))}
    </select>
  );
}
