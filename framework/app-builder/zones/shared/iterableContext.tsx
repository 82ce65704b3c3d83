import { createContext, type ReactNode, useContext } from 'react';
import { emptyArray } from './emptyArray';

const IterableContext = createContext<readonly unknown[]>(emptyArray);

/** Provides a list to the repeaters inside. */
export const IterableProvider = ({
  children,
  value,
}: {
  children?: ReactNode;
  value: readonly unknown[];
}) => <IterableContext value={value}>{children}</IterableContext>;

/** Returns the list that a repeater renders: its own data, or else the nearest list that a zone provides. */
export function useIterableContext(data?: unknown): readonly unknown[] {
  const provided = useContext(IterableContext);
  return Array.isArray(data) ? data : provided;
}
