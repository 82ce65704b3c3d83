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
    'a field that registers again begins anew, but is known to have been changed and seen',
    [register('M'), choose, FormFocus.create('size'), FormUnregister.create('size'), register('S')],
    { errors: { size: undefined }, touched: { size: true }, values: { size: 'S' }, visited: { size: true } },
  ],
  [
    'a reset gives the default back',
    [register('M'), choose, FormReset.create('size')],
    { touched: { size: false }, values: { size: 'M' }, visited: { size: false } },
  ],
  [
    'a field that goes leaves its value',
    [register('M'), choose, FormUnregister.create('size')],
    { errors: {}, registeredFields: {}, values: { size: 'L' } },
  ],
  [
    'a field may be called like what every record inherits',
    [register('', 'constructor')],
    { touched: { constructor: false }, visited: { constructor: false } },
  ],
  [
    'only the field that has the focus can lose it',
    [FormFocus.create('size'), FormBlur.create('colour')],
    { focusedInput: 'size' },
  ],
  ['a submission', [FormSubmitted.create(1), FormSubmit.create()], { isSubmitting: true, result: undefined }],
  [
    'one that fails after one that went well',
    [FormSubmitted.create(1), FormError.create('full')],
    { error: 'full', isSubmitting: false, result: undefined },
  ],
  [
    'one that goes well after one that failed',
    [FormError.create('full'), FormSubmitted.create(1)],
    { error: undefined, result: 1 },
  ],
])('%s', (_name, actions, expected) => {
  expect(actions.reduce((state, action) => reduceForm(action)(state), defaultFormState)).toMatchObject(
    expected,
  );
});
