import { useStore, useStoreState } from '@framework/app-builder/store/hooks';
import { isObject } from '@framework/guards/isObject';
import { FormSetValue } from '../formActions';

/** Returns the value of a form's field, null if the field has no value, or undefined without a form. */
export function useFieldValue(name: string): unknown {
  return useStoreState(useStore(FormSetValue), (state) => {
    if (!isObject(state) || !isObject(state.values)) return undefined;
    return (Object.hasOwn(state.values, name) ? state.values[name] : undefined) ?? null;
  });
}
