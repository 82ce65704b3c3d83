import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { calendar } from '@tests/phone/calendar';
import { ChoicePicker } from './choicePicker';
import type { ChoicePickerProps } from './choicePicker.types';
import { DatePicker } from './datePicker';
import type { DatePickerEvent, DatePickerProps } from './datePicker.types';
import { getFieldHints } from './fieldHints';

test('the first option can be selected when nothing was selected', () => {
  const selected: string[] = [];
  const props: ChoicePickerProps = {
    choices: ['S', 'M'].map((value) => ({ label: value, value })),
    label: 'Size',
    onChoose: (value) => selected.push(value),
    onClose: () => {},
    onOpen: () => {},
    selectedValue: '',
  };
  render(<ChoicePicker {...props} />);
  fireEvent(screen.getByLabelText('Size'), 'select', { nativeEvent: { position: 0 } });
  expect(selected).toEqual(['S']);
});

test('a long option wraps instead of being cut off, and a screen reader announces the selection and the error', () => {
  const props: ChoicePickerProps = {
    choices: [{ label: 'Canada', value: 'CA' }],
    label: 'Country',
    onChoose: () => {},
    onClose: () => {},
    onOpen: () => {},
    required: 'Required',
    selectedValue: 'CA',
  };
  const { rerender } = render(<ChoicePicker {...props} />);
  expect(screen.getByLabelText('Country, Canada, Required').props.numberOfLines).toBeGreaterThan(1);
  rerender(<ChoicePicker {...props} error="We don’t ship there" selectedValue="" />);
  expect(screen.getByLabelText('Country, Required, We don’t ship there')).toBeVisible();
});

test('a filled-in field is announced with its name, since its text replaces the label', () => {
  const details = { name: 'First Name', required: 'Required' };
  const getHints = (value: string, error?: string) => getFieldHints({ ...details, error, value });
  expect(getHints('')).toEqual({ accessibilityHint: 'Required' });
  expect(getHints('June')).toEqual({ accessibilityHint: 'First Name. Required' });
  expect(getHints('', 'is required')).toEqual({ accessibilityHint: 'is required' });
});

test("the calendar opens at the selected date, ends today, and reports the shopper's action", async () => {
  const events: DatePickerEvent[] = [];
  const props: DatePickerProps = {
    clearLabel: 'Remove',
    label: 'Birthday',
    onEvent: (event) => events.push(event),
    onOpen: () => {},
    startsAt: new Date(2000, 0, 1),
  };
  const { rerender } = render(<DatePicker {...props} />);
  const openCalendar = () => fireEvent.press(screen.getByLabelText('Birthday'));
  openCalendar();
  expect(calendar.shown).toMatchObject({ asksYear: true, value: props.startsAt.getTime() });
  expect(Date.now() - calendar.shown.latest).toBeLessThan(10_000);
  await act(async () => calendar.respond([1990, 5, 12]));
  rerender(<DatePicker {...props} date={new Date(1990, 4, 12)} />);
  openCalendar();
  expect(calendar.shown).toMatchObject({ asksYear: false, value: new Date(1990, 4, 12).getTime() });
  await act(async () => calendar.respond());
  openCalendar();
  await act(async () => calendar.respond('clear'));
  const set = { date: new Date(1990, 4, 12), type: 'set' };
  expect(events).toEqual([set, { type: 'dismissed' }, { type: 'cleared' }]);
});
