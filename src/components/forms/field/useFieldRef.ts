import type { Focusable } from '@platform/controls/fieldHints.types';
import { type Ref, type RefCallback, useCallback, useImperativeHandle, useRef } from 'react';
import type { NativeMethods, View } from 'react-native';

/** The part of a field's element that its form needs: its position, and its focus. */
export type FieldElement = Focusable & Pick<NativeMethods, 'measureLayout'>;

/** Combines the refs of a field's view and of the system's control in it. */
export function useFieldRef(ref?: Ref<FieldElement>) {
  const field = useRef<View>(null);
  const focusable = useRef<Focusable>(null);
  const control: RefCallback<Focusable> = useCallback((element) => {
    focusable.current = element;
  }, []);
  useImperativeHandle(ref, () => ({
    focus: () => focusable.current?.focus(),
    measureLayout: (...args) => field.current?.measureLayout(...args),
  }));
  return { control, field };
}
