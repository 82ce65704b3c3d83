import { fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { FormDatePicker } from './FormDatePicker';
import { FormPhoneInput } from './FormPhoneInput';
import { FormPicker } from './FormPicker';
import { FormTextInput } from './FormTextInput';
import { matches, required } from './schema';
import { useForm } from './useForm';

const sizes = ['S', 'M'].map((value) => ({ label: `Size ${value}`, value }));

const sent: object[] = [];
beforeEach(() => sent.splice(0));

function OrderForm({ items = sizes, isStrict = false }) {
  const form = useForm({
    initialValues: { birthday: '', email: '', size: '' },
    onSubmit: (values) => sent.push(values),
    schema: {
      email: [required('Email is missing'), matches(/@/, 'Email is odd')],
      size: [required('No size')],
    },
  });
  return (
    <>
      <FormTextInput {...form.text('email')} disabledValidateOnTouch={isStrict} title="Email" />
      <FormPicker {...form.picker('size')} items={items} title="Size" />
      <FormDatePicker {...form.picker('birthday')} placeholder="MM/DD/YYYY" title="Birthday" />
      <CTAButton handleOnPress={form.submit} text="Done" />
    </>
  );
}

/** The visible parts of a picker are hidden from screen readers, which read the system's control. */
const inPicker = { includeHiddenElements: true };
const getField = (title: string) => screen.getByLabelText(title);
const choose = (title: string, value: string) =>
  fireEvent(getField(title), 'change', { target: { validity: { valid: true }, value } });

test('an error appears after the shopper has left the field, and disappears once it is corrected', async () => {
  render(<OrderForm />);
  const email = getField('Email');
  fireEvent(email, 'focus');
  fireEvent.changeText(email, 'j');
  expect(screen.queryByText('Email is odd')).toBeNull();
  fireEvent(email, 'blur');
  expect(screen.getByText('Email is odd')).toBeTruthy();
  fireEvent(email, 'focus');
  expect(screen.queryByText('Email is odd')).toBeNull();
});

test('an error can be shown at once', () => {
  render(<OrderForm isStrict />);
  fireEvent(getField('Email'), 'focus');
  fireEvent.changeText(getField('Email'), 'j');
  expect(screen.getByText('Email is odd')).toBeTruthy();
});

test('a date that can’t be changed is announced with its name', async () => {
  const field = { formFieldName: 'birthday', placeholder: '', setFormField() {}, title: 'Birthday' };
  render(<FormDatePicker {...field} editable={false} selectedValue="04/12/1990" />);
  screen.getByLabelText('Birthday, 04/12/1990');
});

test("a form that can't be sent shows what is missing, and is sent once the fields are filled", async () => {
  const user = userEvent.setup();
  render(<OrderForm />);
  await user.press(screen.getByText('Done'));
  expect(sent).toEqual([]);
  expect(screen.getByText('Email is missing')).toBeTruthy();
  expect(screen.getByText('No size')).toBeTruthy();

  fireEvent.changeText(getField('Email'), 'june@corla.test');
  choose('Size', 'M');
  expect(screen.getByText('Size M', inPicker)).toBeTruthy();
  choose('Birthday', '1990-05-12');
  expect(screen.getByText('05/12/1990', inPicker)).toBeTruthy();
  await user.press(screen.getByText('Done'));
  expect(sent).toEqual([{ birthday: '05/12/1990', email: 'june@corla.test', size: 'M' }]);
});

test('an option is selected automatically as soon as it is the only one', () => {
  const { rerender } = render(<OrderForm />);
  expect(screen.queryByText('Size S', inPicker)).toBeNull();
  rerender(<OrderForm items={sizes.slice(0, 1)} />);
  expect(screen.getByText('Size S', inPicker)).toBeTruthy();
});

function PhoneForm() {
  const form = useForm({ initialValues: { phone: '+39 347 234 5678' }, onSubmit: () => {} });
  return <FormPhoneInput {...form.text('phone')} title="Phone" />;
}

test('a pasted phone number is formatted on blur, and loses its "+" once an extra digit is deleted', () => {
  render(<PhoneForm />);
  const phone = getField('Phone');
  const enter = (text: string) => {
    fireEvent.changeText(phone, text);
    return phone.props.value;
  };
  expect(enter('+393472345678')).toBe('+393472345678');
  fireEvent(phone, 'blur');
  expect(phone).toHaveProp('value', '+39 347 234 5678');

  expect(enter('20255501234')).toBe('20255501234');
  fireEvent(phone, 'blur');
  expect(phone).toHaveProp('value', '+20 2 55501234');
  expect(enter('+20 2 5550123')).toBe('(202) 555-0123');
});
