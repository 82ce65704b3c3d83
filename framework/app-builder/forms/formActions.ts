import { createActionCreator } from '../store/actions';
import type { FieldRegistration, FormState } from './formState';

/** Creates an action for a single field of a form. */
const createFieldAction = (actionKey: string) =>
  createActionCreator({ actionKey, callback: (name: string) => ({ name }) });

export const FormRegister = createActionCreator({
  actionKey: 'Form.register',
  callback: (options: FieldRegistration) => ({ options }),
});
export const FormUnregister = createFieldAction('Form.unregister');
export const FormFocus = createFieldAction('Form.focus');
export const FormBlur = createFieldAction('Form.blur');
export const FormTouch = createFieldAction('Form.touch');
export const FormUntouch = createFieldAction('Form.untouch');
export const FormVisited = createFieldAction('Form.visited');
export const FormUnvisited = createFieldAction('Form.unvisited');
export const FormReset = createFieldAction('Form.reset');
export const FormSetValue = createActionCreator({
  actionKey: 'Form.setValue',
  callback: (name: string, value: unknown) => ({ name, value }),
});
export const FormValidate = createActionCreator({
  actionKey: 'Form.validate',
  callback: (errors: FormState['errors'], isValid: boolean) => ({ errors, isValid }),
});

export const FormSubmit = createActionCreator({ actionKey: 'Form.submit', callback: () => undefined });
/** The code that handles a submission dispatches one of these two actions with the outcome. */
export const FormSubmitted = createActionCreator({
  actionKey: 'Form.submitted',
  callback: (result: unknown) => ({ result }),
});
export const FormError = createActionCreator({
  actionKey: 'Form.error',
  callback: (error: unknown) => ({ error }),
});

/** Dispatched by a radio button to its group, which sets the value of the field. */
export const FormRadioSelect = createActionCreator({
  actionKey: 'Form.radioSelect',
  callback: (value: string) => ({ value }),
});
