import type { ModalComponent, ModalControls } from './modalTypes';

/** An open modal with its own screen. Its promise is settled once, by its buttons or when the screen closes. */
export type ModalEntry = {
  Component: ModalComponent<ModalControls>;
  props: ModalControls;
  /** Closes the modal's screen and settles its promise. */
  dismiss: (value?: unknown) => void;
  /** Settles the promise after the screen has closed. */
  settleOnHostUnmount: () => void;
};

const entries = new Map<number, ModalEntry>();

let lastId = Date.now();

/** Returns a new id. Counting starts at the current time, since a navigator may restore ids from an earlier run. */
export function createModalId(): number {
  do lastId += 1;
  while (entries.has(lastId));
  return lastId;
}

export const addModalEntry = (id: number, entry: ModalEntry): void => void entries.set(id, entry);

export const getModalEntry = (id: number): ModalEntry | undefined => entries.get(id);

export const deleteModalEntry = (id: number): void => void entries.delete(id);

export function settleModalEntry(id: number): void {
  entries.get(id)?.settleOnHostUnmount();
  deleteModalEntry(id);
}

export function dismissModalEntries(): void {
  for (const { dismiss } of [...entries.values()]) dismiss();
}
