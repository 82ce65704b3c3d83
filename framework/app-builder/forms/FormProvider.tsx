import { type PropsWithChildren, useState } from 'react';
import { ExpressionDataProvider, useExpressionData } from '../dql/binding/context';
import { isEqual } from '../dql/pipes/isEqual';
import { addContext, type ResolverContext } from '../dql/resolve/readData';
import type { Scope, ScopeWithPath } from '../dql/tokens';
import {
  createForm,
  FORM_TAGS,
  FormContext,
  type FormState,
  FormValuesContext,
  initialFormState,
} from './form';

/**
 * For the rules of a form, the form itself is the nearest value. Returns the scope of the same value outside the form,
 * or undefined for the form itself.
 */
function toOuterScope(scope: Scope): Scope | undefined {
  if (scope._tag === 'IndexedContext') {
    return scope.value ? { ...scope, value: scope.value - 1 } : undefined;
  }
  if (scope._tag !== 'TaggedIndexedContext' || !FORM_TAGS.includes(scope.value.tag)) return scope;
  const { index, tag } = scope.value;
  return index ? { ...scope, value: { index: index - 1, tag } } : undefined;
}

/** Lists all values outside the form that its rules read. */
const getOuterPaths = (fields: FormState['registeredFields']): ScopeWithPath[] =>
  Object.values(fields)
    .flatMap(({ paths }) => paths)
    .flatMap((path) => {
      const dataContext = toOuterScope(path.dataContext);
      return dataContext ? [{ ...path, dataContext }] : [];
    });

/** The maximum number of validations. Rules may read the errors of other rules, and may contradict each other. */
const MAX_PASSES = 10;

/** Returns the errors of a form by field. The rules of its fields read the form and the values around it. */
function validateForm(state: FormState, outer: ResolverContext) {
  const fields = Object.values(state.registeredFields);
  let errors: Record<string, string | undefined> = {};
  let isValid = false;
  for (let pass = 0; pass < MAX_PASSES; pass += 1) {
    const context = addContext(outer, { ...state, errors, isValid }, FORM_TAGS);
    const previous = errors;
    errors = Object.fromEntries(fields.map(({ name, validate }) => [name, validate(context)]));
    isValid = !Object.values(errors).some(Boolean);
    if (isEqual(errors, previous)) break;
  }
  return { errors, isValid };
}

/** Contains the state of a form, and provides it to the components and expressions inside. */
export function FormProvider({ children }: PropsWithChildren) {
  const [state, update] = useState(initialFormState);
  const [form] = useState(() => createForm(update));
  const outer = useExpressionData(getOuterPaths(state.registeredFields));
  const { errors, isValid } = validateForm(state, outer);
  // Expressions don't need the rules of the fields.
  const fields = Object.entries(state.registeredFields).map(([key, { defaultValue, name }]) => [
    key,
    { defaultValue, name },
  ]);
  const published = { ...state, errors, isValid, registeredFields: Object.fromEntries(fields) };
  return (
    <FormContext value={form}>
      <FormValuesContext value={state.values}>
        <ExpressionDataProvider tags={FORM_TAGS} value={published}>
          {children}
        </ExpressionDataProvider>
      </FormValuesContext>
    </FormContext>
  );
}
