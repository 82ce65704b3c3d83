import { act, renderHook } from '@testing-library/react-native';
import { ExplainedError } from '@/core/changes/ExplainedError';
import { emailChecks } from './presets';
import { required } from './schema';
import { type TrySubmit, useForm } from './useForm';

type Field = 'city' | 'name';
type Options = Parameters<typeof useForm<Field>>[0];

const options: Options = {
  initialValues: { city: '', name: 'June' },
  onSubmit: () => {},
  schema: { city: [required('City is required')] },
};

const createValues = (city: string, name = 'June') => ({ city, name });

/** Opens a form, and returns functions that use its latest render. */
function open<Name extends string = Field>(initialProps: Parameters<typeof useForm<Name>>[0]) {
  const { result, rerender } = renderHook(useForm<Name>, { initialProps });
  return {
    getError: (name: Name) => result.current.text(name).errorsMessage,
    getForm: () => result.current,
    rerender,
    run: (change: (form: typeof result.current) => unknown) => act(async () => void change(result.current)),
  };
}

test('a form is submitted only with valid values', async () => {
  const onSubmit = jest.fn();
  const { getError, run } = open<Field>({ ...options, onSubmit });
  expect(getError('city')).toBeUndefined();
  await run(({ submit }) => submit());
  expect(getError('city')).toBe('City is required');
  expect(onSubmit).not.toHaveBeenCalled();
  await run(({ setValue }) => setValue('city', ' Oslo '));
  await run(({ submit }) => submit());
  expect(onSubmit.mock.calls.map(([values]) => values)).toEqual([createValues('Oslo')]);
});

test('values are submitted without line breaks, and e-mail addresses without full-width characters', async () => {
  const onSubmit = jest.fn();
  const { run } = open({
    initialValues: { city: 'Oslo\nＮＯＲＤ', email: 'ｊｕｎｅ＠corla.test' },
    onSubmit,
    schema: { email: emailChecks() },
  });
  await run(({ submit }) => submit());
  expect(onSubmit.mock.calls[0]?.[0]).toEqual({ city: 'Oslo ＮＯＲＤ', email: 'june@corla.test' });
});

test("a service's error is shown at its field until the field changes or the form is submitted again", async () => {
  const focus = jest.fn();
  let trySubmit: TrySubmit = async () => false;
  const onSubmit = jest.fn((_values: object, currentTrySubmit: TrySubmit) => {
    trySubmit = currentTrySubmit;
  });
  const { getError, run } = open<Field>({
    ...options,
    initialValues: createValues('Oslo'),
    onSubmit,
  });
  await run((form) => form.text('city').ref({ focus, measureLayout() {} }));
  await run(({ submit }) => submit());
  /** Returns the result of `trySubmit`, or its error. */
  const refuse = (reason: string, fields = {}) =>
    act(() => trySubmit(Promise.reject(new ExplainedError(reason, fields))).catch((error: unknown) => error));

  expect(await refuse('No such city', { city: 'No such city' })).toBe(false);
  expect(getError('city')).toBe('No such city');
  expect(focus).toHaveBeenCalledTimes(1);
  await run(({ setValue }) => setValue('name', 'Ada'));
  expect(getError('city')).toBe('No such city');
  await run(({ setValue }) => setValue('city', 'Rome'));
  expect(getError('city')).toBeUndefined();

  await refuse('No such city', { city: 'No such city' });
  await run(({ submit }) => submit());
  expect(onSubmit).toHaveBeenCalledTimes(2);
  expect(getError('city')).toBeUndefined();

  // Errors without a field on the screen are left to the caller.
  expect(await refuse('Too many addresses')).toEqual(new ExplainedError('Too many addresses'));
  expect(await refuse('Too long', { name: 'Too long' })).toEqual(new ExplainedError('Too long'));
  expect(await trySubmit(Promise.resolve())).toBe(true);
});

test('simultaneous changes of two fields are both applied, as with autofill', async () => {
  const { getForm, run } = open<Field>(options);
  await run(({ setValue }) => {
    setValue('city', 'Oslo');
    setValue('name', 'Ada');
  });
  expect(getForm().values).toEqual(createValues('Oslo', 'Ada'));
});

test('a form can show its errors only after the first submission', async () => {
  const { getError, run } = open<Field>({ ...options, validatesOnSubmit: true });
  await run(({ setValue }) => setValue('city', ''));
  await run(({ touch }) => touch('city'));
  expect(getError('city')).toBeUndefined();
  await run(({ submit }) => submit());
  expect(getError('city')).toBe('City is required');
  await run(({ setValue }) => setValue('city', 'O'));
  expect(getError('city')).toBeUndefined();
});

test('errors are updated when the schema changes', async () => {
  const { getError, rerender, run } = open<Field>({ ...options, schema: {} });
  await run(({ touch }) => touch('city'));
  rerender(options);
  expect(getError('city')).toBe('City is required');
  rerender({ ...options, schema: {} });
  expect(getError('city')).toBeUndefined();
});

test('new initial values update the fields, except those that the shopper has edited', async () => {
  const following = { ...options, followsInitialValues: true };
  const { getError, getForm, rerender, run } = open<Field>(following);
  await run(({ setValue }) => setValue('name', 'Ada'));
  await run(({ touch }) => touch('city'));
  expect(getError('city')).toBe('City is required');
  rerender({ ...following, initialValues: createValues('') });
  expect(getForm().values).toEqual(createValues('', 'Ada'));
  rerender({ ...following, initialValues: createValues('Oslo', 'Eve') });
  expect(getForm().values).toEqual(createValues('Oslo', 'Ada'));
  expect(getError('city')).toBeUndefined();
  // Without `followsInitialValues`, a form keeps its first values.
  const fixed = open<Field>(options);
  fixed.rerender({ ...options, initialValues: createValues('Oslo') });
  expect(fixed.getForm().values).toEqual(createValues(''));
});

test('a submitted field keeps its value when outdated initial values arrive', async () => {
  const following = { ...options, followsInitialValues: true };
  const { getForm, rerender, run } = open<Field>({ ...following, initialValues: createValues('Oslo') });
  await run(({ setValue }) => setValue('city', 'Rome'));
  await run(({ submit }) => submit());
  await run(({ setValue }) => setValue('city', 'Oslo'));
  const updateCity = (city: string) => {
    rerender({ ...following, initialValues: createValues(city, 'Eve') });
    return getForm().values;
  };
  expect(updateCity('Rome')).toEqual(createValues('Oslo', 'Eve'));
  // After the save, changes from other devices update the field again.
  expect([updateCity('Oslo'), updateCity('Bern')]).toEqual([
    createValues('Oslo', 'Eve'),
    createValues('Bern', 'Eve'),
  ]);
});

test('the keyboard’s "next" goes to the next text field, and "done" sends the form', async () => {
  const onSubmit = jest.fn();
  const { run } = open({ initialValues: { name: '', country: 'US', city: '' }, onSubmit });
  const calls: string[] = [];
  const show = (name: 'name' | 'country' | 'city', isText: boolean) =>
    run((form) =>
      form.text(name).ref({
        blur: () => calls.push(`leave ${name}`),
        focus: () => calls.push(name),
        ...(isText && { isFocused: () => false }),
      } as never),
    );
  // The order of the fields counts, not the order in which they render.
  await show('city', true);
  await show('country', false);
  await show('name', true);
  await run((form) => form.text('name').onSubmitEditing());
  expect(onSubmit).not.toHaveBeenCalled();
  await run((form) => form.text('city').onSubmitEditing());
  expect(calls).toEqual(['city', 'leave city']);
  expect(onSubmit).toHaveBeenCalledTimes(1);
});
