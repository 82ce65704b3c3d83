/*
 * Tests the form's state without rendering: values, errors, submission, focus and changed options.
 * Most tests start from the shared `options`, in which the empty city is invalid, call the form's
 * functions as fields would, and read the result with `getState`. Plain objects stand in for field
 * elements, and captured callbacks let a test decide when and how a request ends.
 */
import { ExplainedError } from '@/core/changes/ExplainedError';
import { createForm, type FormOptions, type TrySubmit } from './createForm';
import { emailChecks } from './presets';
import { required } from './schema';

type Field = 'city' | 'name';

/**
 * The form can't be sent as it is, because the city is required and empty. The name has no checks.
 */
const options: FormOptions<Field> = {
  initialValues: { city: '', name: 'June' },
  onSubmit: () => {},
  schema: { city: [required('City is required')] },
};

const createValues = (city: string, name = 'June') => ({ city, name });

test('a form is submitted only with valid values, and not twice at the same time', async () => {
  const sent: object[] = [];
  // Replaced once `onSubmit` runs, so the test can keep the first submission pending for as long
  // as it needs.
  let finish = () => {};
  const onSubmit = (values: object) => {
    sent.push(values);
    return new Promise<void>((resolve) => {
      finish = resolve;
    });
  };
  const form = createForm({ ...options, onSubmit });
  // The city is still empty, so this marks both fields as touched and stops before `onSubmit`.
  await form.submit();
  expect(form.getState()).toMatchObject({ isSubmitting: false, touched: new Set(['city', 'name']) });
  expect([...form.getState().errors]).toEqual([['city', 'City is required']]);

  form.setValue('city', ' Oslo ');
  // Deliberately not awaited: the promise settles only after `finish` is called. The second
  // `submit` finds `isSubmitting` set and returns at once, which is why `sent` has one entry. That
  // entry is trimmed.
  const first = form.submit();
  await form.submit();
  expect(form.getState().isSubmitting).toBe(true);
  finish();
  await first;
  expect(sent).toEqual([createValues('Oslo')]);

  // The form can be sent again, even after a failure.
  jest.spyOn(console, 'error').mockImplementation(() => {});
  // The failure is caught and logged inside `submit`, so the awaited call doesn't reject, and
  // `isSubmitting` is reset.
  form.updateOptions({ ...options, onSubmit: () => Promise.reject(new Error('offline')) });
  await form.submit();
  expect(form.getState().isSubmitting).toBe(false);
});

test('values are submitted without line breaks, and e-mail addresses without full-width characters', async () => {
  const onSubmit = jest.fn();
  // Only the email field has checks. Its full-width characters are converted, while those of the
  // city are kept and just the line break becomes a space.
  const form = createForm({
    initialValues: { city: 'Oslo\nＮＯＲＤ', email: 'ｊｕｎｅ＠corla.test' },
    onSubmit,
    schema: { email: emailChecks() },
  });
  await form.submit();
  expect(onSubmit.mock.calls[0]?.[0]).toEqual({ city: 'Oslo ＮＯＲＤ', email: 'june@corla.test' });
});

test("a service's error is shown at its field until the field changes or the form is submitted again", async () => {
  const focus = jest.fn();
  // Filled by `onSubmit` below, so that the test can report results of the service after the
  // submission has ended.
  let trySubmit: TrySubmit = async () => false;
  const onSubmit = jest.fn((_values: object, currentTrySubmit: TrySubmit) => {
    trySubmit = currentTrySubmit;
  });
  const form = createForm<Field>({ ...options, initialValues: createValues('Oslo'), onSubmit });
  // Only the city gets an element. A service's error is placed at a field only if that field has
  // one, so an error for `name` is thrown back to the caller.
  form.setElement('city', { focus, measureLayout() {} });
  await form.submit();
  const refuse = (reason: string, fields = {}) =>
    trySubmit(Promise.reject(new ExplainedError(reason, fields)));
  const getErrors = () => Object.fromEntries(form.getState().errors);

  expect(await refuse('No such city', { city: 'No such city' })).toBe(false);
  expect(getErrors()).toEqual({ city: 'No such city' });
  expect(focus).toHaveBeenCalledTimes(1);
  form.setValue('name', 'Ada');
  expect(getErrors()).toEqual({ city: 'No such city' });
  form.setValue('city', 'Rome');
  expect(getErrors()).toEqual({});

  await refuse('No such city', { city: 'No such city' });
  // Submitting clears the service's error first. Otherwise it would count as a validation error
  // and block the second call of `onSubmit`.
  await form.submit();
  expect(onSubmit).toHaveBeenCalledTimes(2);

  // Errors without a field on the screen are left to the caller.
  await expect(refuse('Too many addresses')).rejects.toThrow('Too many addresses');
  await expect(refuse('Too long', { name: 'Too long' })).rejects.toThrow('Too long');
  expect(await trySubmit(Promise.resolve())).toBe(true);
});

test('simultaneous changes of two fields are both applied, as with autofill', () => {
  const form = createForm(options);
  // Taken out of the form on purpose: it needs no `this`, and each call builds on the latest
  // state, so the second change doesn't overwrite the first.
  const { setValue } = form;
  setValue('city', 'Oslo');
  setValue('name', 'Ada');
  expect(form.getState().values).toEqual(createValues('Oslo', 'Ada'));
});

test('a form can show its errors only after the first submission', async () => {
  const form = createForm({ ...options, validatesOnSubmit: true });
  form.setValue('city', '');
  // Neither the change nor the touch computes errors before the first `submit`, although the city
  // is empty. From then on, each change validates again.
  form.touch('city');
  expect(form.getState().errors.size).toBe(0);
  await form.submit();
  expect(form.getState().errors.size).toBe(1);
  form.setValue('city', 'O');
  expect(form.getState().errors.size).toBe(0);
});

test('errors are updated when the schema changes', () => {
  const form = createForm({ ...options, schema: {} });
  // Needed for the next step, since `updateOptions` looks for new errors only if a field has been
  // touched.
  form.touch('city');
  form.updateOptions(options);
  expect([...form.getState().errors]).toEqual([['city', 'City is required']]);
  form.updateOptions({ ...options, schema: {} });
  expect(form.getState().errors.size).toBe(0);
});

test('new initial values update the fields, except those that the shopper has edited', () => {
  const form = createForm({ ...options, followsInitialValues: true });
  form.setValue('name', 'Ada');
  form.touch('name', 'city');
  const newOptions = { ...options, followsInitialValues: true, initialValues: createValues('') };
  form.updateOptions(newOptions);
  expect(form.getState().values).toEqual(createValues('', 'Ada'));
  // The city changes from empty to Oslo and still had its old initial value, so it is updated and
  // no longer touched. The name was edited to Ada, so Eve is ignored and the field stays touched.
  form.updateOptions({ ...newOptions, initialValues: createValues('Oslo', 'Eve') });
  expect(form.getState()).toMatchObject({ touched: new Set(['name']), values: createValues('Oslo', 'Ada') });
  // Without `followsInitialValues`, a form keeps its first values.
  const fixed = createForm(options);
  fixed.updateOptions({ ...options, initialValues: createValues('Oslo') });
  expect(fixed.getState().values).toEqual(createValues(''));
});

test('a submitted field keeps its value when outdated initial values arrive', async () => {
  const form = createForm({ ...options, initialValues: createValues('Oslo'), followsInitialValues: true });
  form.setValue('city', 'Rome');
  await form.submit();
  // The field now equals its first initial value again and looks unedited. Only the record of its
  // submission protects it from the late `Rome`.
  form.setValue('city', 'Oslo');
  // When `Oslo` arrives, it matches the field and ends the protection, so the following `Bern` is
  // applied. The name was submitted unchanged, so it was never protected and takes `Eve` at once.
  const updateCity = (city: string) => {
    form.updateOptions({ ...options, initialValues: createValues(city, 'Eve'), followsInitialValues: true });
    return form.getState().values;
  };
  expect(updateCity('Rome')).toEqual(createValues('Oslo', 'Eve'));
  // After the save, changes from other devices update the field again.
  expect([updateCity('Oslo'), updateCity('Bern')]).toEqual([
    createValues('Oslo', 'Eve'),
    createValues('Bern', 'Eve'),
  ]);
});

test('the keyboard’s "next" goes to the next text field, and "done" sends the form', () => {
  const onSubmit = jest.fn();
  const form = createForm({ initialValues: { name: '', country: 'US', city: '' }, onSubmit });
  const calls: string[] = [];
  // `isFocused` is what marks an element as a text input. The country lacks it, so "next" passes
  // over it from the name to the city.
  const render = (name: 'name' | 'country' | 'city', isText: boolean) => {
    const element = {
      blur: () => calls.push(`leave ${name}`),
      focus: () => calls.push(name),
      ...(isText && { isFocused: () => false }),
    };
    form.setElement(name, element as never);
  };
  // The order of the fields counts, not the order in which they render.
  render('city', true);
  render('country', false);
  render('name', true);
  form.submitField('name');
  expect(onSubmit).not.toHaveBeenCalled();
  // The city is the last field, so it loses focus and the form is sent. Nothing is awaited here,
  // so the test also relies on `onSubmit` being called synchronously.
  form.submitField('city');
  expect(calls).toEqual(['city', 'leave city']);
  expect(onSubmit).toHaveBeenCalledTimes(1);
});
