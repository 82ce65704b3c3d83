import type { Action } from '../store/actions';
import {
  FormBlur,
  FormError,
  FormFocus,
  FormRegister,
  FormReset,
  FormSetValue,
  FormSubmit,
  FormSubmitted,
  FormUnregister,
} from './formActions';
import { defaultFormState } from './formState';
import { reduceForm } from './reduceForm';

const register = (defaultValue: string, name = 'size') =>
  FormRegister.create({ defaultValue, name, subscriptionRoots: [], validate: () => undefined });
const choose = FormSetValue.create('size', 'L');

test.each<[string, Action[], object]>([
  [
    'a field that registers again gets its default value, but stays touched and visited',
    [register('M'), choose, FormFocus.create('size'), FormUnregister.create('size'), register('S')],
    { errors: { size: undefined }, touched: { size: true }, values: { size: 'S' }, visited: { size: true } },
  ],
  [
    'a reset restores the default value',
    [register('M'), choose, FormReset.create('size')],
    { touched: { size: false }, values: { size: 'M' }, visited: { size: false } },
  ],
  [
    'the value of a field stays when the field is removed',
    [register('M'), choose, FormUnregister.create('size')],
    { errors: {}, registeredFields: {}, values: { size: 'L' } },
  ],
  [
    'a field may have the name of an inherited property',
    [register('', 'constructor')],
    { touched: { constructor: false }, visited: { constructor: false } },
  ],
  [
    'only the field that has the focus can lose it',
    [FormFocus.create('size'), FormBlur.create('color')],
    { focusedInput: 'size' },
  ],
  [
    'a submission removes the last result',
    [FormSubmitted.create(1), FormSubmit.create()],
    { isSubmitting: true, result: undefined },
  ],
  [
    'a failed submission replaces the last result by its error',
    [FormSubmitted.create(1), FormError.create('full')],
    { error: 'full', isSubmitting: false, result: undefined },
  ],
  [
    'a successful submission replaces the last error by its result',
    [FormError.create('full'), FormSubmitted.create(1)],
    { error: undefined, result: 1 },
  ],
])('%s', (_name, actions, expected) => {
  expect(actions.reduce((state, action) => reduceForm(action)(state), defaultFormState)).toMatchObject(
    expected,
  );
});
