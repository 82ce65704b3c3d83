import { createContext, useContext } from 'react';
import { emptyArray } from './emptyArray';

/** The list that a zone provides to the repeaters inside. */
export const IterableContext = createContext<readonly unknown[]>(emptyArray);

/** Returns the list that a repeater renders: its own data, or else the nearest list that a zone provides. */
export function useIterableContext(data?: unknown): readonly unknown[] {
  const provided = useContext(IterableContext);
  return Array.isArray(data) ? data : provided;
}
