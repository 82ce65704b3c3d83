import { blockAccidentalPresses } from '@platform/controls/pressGuard';
import type { ComponentType } from 'react';
import type { ModalControls, ShowModal } from '@/navigation/modals/modalTypes';

export type Modals = { showModal: ShowModal; dismissAllModals: () => void };

export type OverlayEntry = {
  id: number;
  Component: ComponentType<ModalControls>;
  props: ModalControls;
  close: (value?: unknown) => void;
};

/** Manages the list of open overlay modals, the latest last. Calls `render` when it changes. */
export function createOverlayModals(render: (entries: readonly OverlayEntry[]) => void): Modals {
  let entries: readonly OverlayEntry[] = [];
  let nextId = 0;
  const updateEntries = (next: readonly OverlayEntry[]) => {
    blockAccidentalPresses();
    entries = next;
    render(next);
  };
  return {
    showModal: (Component, callerProps?) =>
      new Promise((resolve) => {
        const id = nextId;
        nextId += 1;
        const close = (value?: never) => {
          updateEntries(entries.filter((entry) => entry.id !== id));
          resolve(value);
        };
        const props = { ...callerProps, resolve: close, reject: () => close() };
        // The types of `showModal` have checked that the props fit the component.
        updateEntries([...entries, { id, Component, close, props } as OverlayEntry]);
      }),
    dismissAllModals: () => {
      for (const { close } of entries) close();
    },
  };
}
