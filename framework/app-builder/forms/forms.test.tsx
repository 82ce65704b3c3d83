import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { LinkTrigger, PageFeedContext } from '../components/feed';
import { SerializableText } from '../components/primitives/SerializableText';
import { ExpressionDataProvider } from '../dql/binding/context';
import { getVisibleTexts } from '../integrations/testing/responses';
import { SerializableRepeater } from '../repeaters/SerializableRepeater';
import { bind } from '../testing/bind';
import { FormZone } from './FormZone';
import {
  ResetFormValueTrigger,
  SetFormTouchedTrigger,
  SetFormValueTrigger,
  SubmitFormTrigger,
} from './formTriggers';
import { RadioButtonComponent, RadioGroupComponent } from './inputs/radioButtons';
import { SerializableTextInput } from './inputs/SerializableTextInput';

const renderText = (expression: string) => <SerializableText text={bind(expression)} />;

/** Renders a form whose expressions can also use an outer value. */
const wrapInForm = (value: object, children: ReactNode) => (
  <ExpressionDataProvider tags={['Shop']} value={value}>
    <FormZone>{children}</FormZone>
  </ExpressionDataProvider>
);

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const field = (name: string) => screen.getByPlaceholderText(name);

/** Creates new props each time, like a page that re-renders. */
const orderForm = () => (
  <>
    <SerializableTextInput
      name="pairs"
      placeholder="pairs"
      validationRules={[
        [],
        bind('{{ $this.values.pairs | isEqualTo :"" | ifElse :"How many?" :"" }}'),
        bind('{{ $this.values.pairs | toNumber | isGreaterThan :{{ $(Shop).left }} }}'),
        bind('{{ $parent[1].closed | ifElse :"We are closed" :"" }}'),
      ]}
    />
    <SubmitFormTrigger accessibilityLabel="Order" />
    {renderText('{{ errors.pairs }}, {{ isValid }}, {{ isSubmitting }}')}
  </>
);

test('a form is validated when a field or an outer value changes, and is submitted only if it is valid', async () => {
  const { rerender } = await render(wrapInForm({ closed: false, left: 5 }, orderForm()));
  expect(getVisibleTexts()).toEqual(['How many?, false, false']);
  fireEvent.changeText(field('pairs'), 'many');
  expect(getVisibleTexts()).toEqual([expect.stringMatching(/^toNumber: .*, false, false$/)]);
  fireEvent.changeText(field('pairs'), '4');
  expect(getVisibleTexts()).toEqual([', true, false']);

  await rerender(wrapInForm({ closed: false, left: 3 }, orderForm()));
  expect(field('pairs')).toHaveDisplayValue('4');
  expect(getVisibleTexts()).toEqual(['true, false, false']);
  press('Order');
  expect(getVisibleTexts()).toEqual(['true, false, false']);
  await rerender(wrapInForm({ closed: false, left: 5 }, orderForm()));
  await rerender(wrapInForm({ closed: true, left: 5 }, orderForm()));
  expect(getVisibleTexts()).toEqual(['We are closed, false, false']);
  await rerender(wrapInForm({ closed: false, left: 5 }, orderForm()));
  press('Order');
  expect(getVisibleTexts()).toEqual([', true, true']);
});

test('contradictory rules don’t cause an endless loop', async () => {
  const rule = bind('{{ errors.word | onFalsy :"" | isEqualTo :"" | ifElse :"Wrong" :"" }}');
  await render(
    wrapInForm({}, <SerializableTextInput name="word" placeholder="word" validationRules={[rule]} />),
  );
  fireEvent.changeText(field('word'), 'yes');
  expect(field('word')).toHaveDisplayValue('yes');
});

test('a form gets the typed text when the shopper pauses or leaves the field, and the field shows the form’s value', async () => {
  jest.useFakeTimers();
  const page = (isShown: boolean) =>
    wrapInForm(
      {},
      <>
        {isShown && (
          <SerializableTextInput debounceMilliseconds={300} defaultValue="a" name="word" placeholder="word" />
        )}
        <ResetFormValueTrigger accessibilityLabel="Reset" name="word" />
        <SetFormValueTrigger accessibilityLabel="Empty" name="word" />
        <SubmitFormTrigger accessibilityLabel="Send" />
        {renderText('{{ values.word }} {{ touched.word }} {{ focusedInput }}')}
      </>,
    );
  const { rerender } = await render(page(true));
  expect(field('word')).toHaveDisplayValue('a');
  fireEvent(field('word'), 'focus');
  for (const text of ['ab', 'abc']) {
    fireEvent.changeText(field('word'), text);
    await act(() => jest.advanceTimersByTime(200));
  }
  expect(field('word')).toHaveDisplayValue('abc');
  expect(getVisibleTexts()).toEqual(['a false word']);
  await act(() => jest.advanceTimersByTime(100));
  expect(getVisibleTexts()).toEqual(['abc true word']);

  press('Reset');
  expect(field('word')).toHaveDisplayValue('a');
  fireEvent.changeText(field('word'), 'abcd');
  fireEvent(field('word'), 'blur');
  expect(getVisibleTexts()).toEqual(['abcd true ']);
  fireEvent.changeText(field('word'), 'abcde');
  press('Send');
  expect(getVisibleTexts()).toEqual(['abcde true ']);
  fireEvent.changeText(field('word'), 'typo');
  press('Empty');
  await act(() => jest.advanceTimersByTime(1000));
  expect(field('word')).toHaveDisplayValue('');

  fireEvent.changeText(field('word'), 'late');
  await rerender(page(false));
  await act(() => jest.advanceTimersByTime(1000));
  expect(getVisibleTexts()).toEqual([' true ']);
  jest.useRealTimers();
});

test('a link on a page uses a text that was typed just before', async () => {
  jest.useFakeTimers();
  const openLink = jest.fn();
  await render(
    wrapInForm(
      {},
      <>
        <SerializableTextInput debounceMilliseconds={300} name="word" placeholder="word" />
        <PageFeedContext value={{ openLink }}>
          <LinkTrigger
            accessibilityLabel="Find"
            accessibilityRole="button"
            href={bind('/shop/{{ values.word }}')}
          />
        </PageFeedContext>
      </>,
    ),
  );
  fireEvent.changeText(field('word'), 'boot');
  press('Find');
  await act(() => jest.advanceTimersByTime(0));
  expect(openLink.mock.calls).toEqual([['/shop/boot']]);
  jest.useRealTimers();
});

test.each([{ defaultValue: 'a', name: 'word' }, { name: 'word', value: 'a' }, { value: 'a' }])(
  'a field with %j accepts input without a form, and without the data for its maximum length',
  async (props) => {
    const limit = bind('{{ missing }}');
    await render(<SerializableTextInput {...props} maxLength={limit} placeholder="word" />);
    expect(field('word')).toHaveDisplayValue('a');
    expect(field('word').props.maxLength).toBeUndefined();
    fireEvent.changeText(field('word'), 'ab');
    expect(field('word')).toHaveDisplayValue('ab');
  },
);

test('a radio group sets the selected option in its form, and marks only that option as selected', async () => {
  const sizes = [
    { id: 's', title: 'Small' },
    { label: 'Large', value: 7 },
  ];
  const buttons = (
    <SerializableRepeater data={bind('{{ options }}')} type="list">
      <RadioButtonComponent
        accessibilityLabel="Size"
        selected={bind('{{ $this.selected }}')}
        value={bind('{{ $this.value }}')}
      >
        {renderText('{{ $this.label }}')}
      </RadioButtonComponent>
    </SerializableRepeater>
  );
  const group = (name?: string) => (
    <RadioGroupComponent defaultValue="s" name={name} values={bind('{{ $(Shop).sizes }}')}>
      {buttons}
    </RadioGroupComponent>
  );
  const page = (name?: string) =>
    wrapInForm(
      { sizes },
      <>
        {group(name)}
        {renderText('{{ values.size }}')}
      </>,
    );
  const { rerender } = await render(page('size'));
  fireEvent(screen.root, 'layout', { nativeEvent: { layout: { height: 9, width: 300 } } });
  const getCheckedStates = () =>
    screen.getAllByRole('radio').map(({ props }) => props.accessibilityState?.checked);
  expect([getVisibleTexts(), getCheckedStates()]).toEqual([
    ['Small', 'Large', 's'],
    [true, false],
  ]);
  fireEvent.press(screen.getAllByRole('radio')[1] ?? screen.root);
  expect([getVisibleTexts(), getCheckedStates()]).toEqual([
    ['Small', 'Large', '7'],
    [false, true],
  ]);
  await rerender(page());
  fireEvent.press(screen.getAllByRole('radio')[0] ?? screen.root);
  expect([getVisibleTexts(), getCheckedStates()]).toEqual([
    ['Small', 'Large', '7'],
    [false, false],
  ]);
});

test('a trigger marks an unchanged field as touched', async () => {
  await render(
    wrapInForm(
      {},
      <>
        <SetFormTouchedTrigger accessibilityLabel="Mark" name={bind('{{ "wo" }}rd')} />
        {renderText('{{ touched.word | onError :"no" }}')}
      </>,
    ),
  );
  expect(getVisibleTexts()).toEqual(['no']);
  press('Mark');
  expect(getVisibleTexts()).toEqual(['true']);
});
