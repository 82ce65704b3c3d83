import { noteMove } from '@platform/pressGuard';
import type { ComponentType } from 'react';
import type { ModalControls, Modals } from './modalTypes';

export type OverlayEntry = {
  id: number;
  Component: ComponentType<ModalControls>;
  props: ModalControls;
  close: (value?: unknown) => void;
};

/** Keeps the open overlay modals, the latest last, and hands every change of the list on to be drawn. */
export function createOverlayModals(draw: (entries: readonly OverlayEntry[]) => void): Modals {
  let entries: readonly OverlayEntry[] = [];
  let nextId = 0;
  const change = (next: readonly OverlayEntry[]) => {
    noteMove();
    entries = next;
    draw(next);
  };
  return {
    showModal: (Component, callerProps?) =>
      new Promise((resolve) => {
        const id = nextId;
        nextId += 1;
        const close = (value?: never) => {
          change(entries.filter((entry) => entry.id !== id));
          resolve(value);
        };
        const props = { ...callerProps, resolve: close, reject: () => close() };
        // The modal takes what its caller gave, which the types of `showModal` have checked.
        change([...entries, { id, Component, close, props } as OverlayEntry]);
      }),
    dismissAllModals: () => {
      for (const { close } of entries) close();
    },
  };
}
