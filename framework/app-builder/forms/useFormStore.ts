import { useEffect } from 'react';
import { useSelectiveContext } from '../dql/binding/context';
import { useComponentStore, useStoreState } from '../store/hooks';
import type { Store } from '../store/Store';
import { defaultFormState, type FormState } from './formState';
import { getOuterRoots } from './outerRoots';
import { reduceForm } from './reduceForm';
import { validateForm } from './validateForm';

const getFields = ({ registeredFields }: FormState) => registeredFields;

/**
 * Creates the store of a form. The form is validated whenever its state changes, or an outer value that its rules read.
 */
export function useFormStore(): Store<FormState> {
  const store = useComponentStore({
    createInitialState: () => defaultFormState,
    onInit: (created) => created.registerReducer(reduceForm),
  });
  const outer = useSelectiveContext(getOuterRoots(useStoreState(store, getFields)));
  useEffect(() => {
    const validation = store.registerEffect(validateForm(outer));
    return () => validation.unsubscribe();
  }, [outer, store]);
  return store;
}
