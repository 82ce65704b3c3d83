import type { ComponentType } from 'react';
import type { ModalControls } from './modalTypes';

/** One open stack modal. It is settled once, by whatever comes first. */
export type ModalEntry = {
  Component: ComponentType<ModalControls>;
  props: ModalControls;
  /** Closes the modal's route and settles. */
  dismiss: (value?: unknown) => void;
  /** Settles when the route is gone already. */
  settleOnHostUnmount: () => void;
};

const entries = new Map<number, ModalEntry>();

let lastId = Date.now();

/** Never an id of this run again, nor one that a navigator may remember from an earlier run. */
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
