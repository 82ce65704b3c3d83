import type { Focusable } from '@platform/controls/fieldHints.types';
import { type Ref, type RefCallback, useCallback, useImperativeHandle, useRef } from 'react';
import type { NativeMethods, View } from 'react-native';

/** The part of a field that its form needs: its place on the screen, and a way to lead the shopper there. */
export type FieldElement = Focusable & Pick<NativeMethods, 'measureLayout'>;

/** Makes one `ref` of a field's view and of the system's control in it. */
export function useFieldRef(ref?: Ref<FieldElement>) {
  const field = useRef<View>(null);
  const focusable = useRef<Focusable>(null);
  const control: RefCallback<Focusable> = useCallback((element) => {
    focusable.current = element;
  }, []);
  useImperativeHandle(ref, () => ({
    focus: () => focusable.current?.focus(),
    measureLayout: (...place) => field.current?.measureLayout(...place),
  }));
  return { control, field };
}
