import { createForm, initialFormState } from './form';

type Actions = ReturnType<typeof createForm>;

const register = (form: Actions, defaultValue: string, name = 'size') =>
  form.register({ defaultValue, name, paths: [], validate: () => undefined });

test.each<[string, (form: Actions) => void, object]>([
  [
    'a field that registers again gets its default value, but stays touched and visited',
    (form) => {
      register(form, 'M');
      form.setValue('size', 'L');
      form.focus('size');
      form.unregister('size');
      register(form, 'S');
    },
    { touched: { size: true }, values: { size: 'S' }, visited: { size: true } },
  ],
  [
    'a reset restores the default value',
    (form) => {
      register(form, 'M');
      form.setValue('size', 'L');
      form.reset('size');
    },
    { touched: { size: false }, values: { size: 'M' }, visited: { size: false } },
  ],
  [
    'the value of a field stays when the field is removed',
    (form) => {
      register(form, 'M');
      form.setValue('size', 'L');
      form.unregister('size');
    },
    { registeredFields: {}, values: { size: 'L' } },
  ],
  [
    'a field may have the name of an inherited property',
    (form) => register(form, '', 'constructor'),
    { touched: { constructor: false }, visited: { constructor: false } },
  ],
  [
    'only the field that has the focus can lose it',
    (form) => {
      form.focus('size');
      form.blur('color');
    },
    { focusedInput: 'size' },
  ],
  [
    'a submission removes the last result',
    (form) => {
      form.finishSubmission({ result: 1 });
      form.submit();
    },
    { isSubmitting: true, result: undefined },
  ],
  [
    'a failed submission replaces the last result by its error',
    (form) => {
      form.finishSubmission({ result: 1 });
      form.finishSubmission({ error: 'full' });
    },
    { error: 'full', isSubmitting: false, result: undefined },
  ],
  [
    'a successful submission replaces the last error by its result',
    (form) => {
      form.finishSubmission({ error: 'full' });
      form.finishSubmission({ result: 1 });
    },
    { error: undefined, result: 1 },
  ],
])('%s', (_name, change, expected) => {
  let state = initialFormState;
  change(
    createForm((update) => {
      state = update(state);
    }),
  );
  expect(state).toMatchObject(expected);
});
