import { ExpressionDataProvider } from '@framework/app-builder/dql/binding/context';
import { getChildrenWithLoadingState } from '@framework/app-builder/dql/binding/slots';
import { createContext, type PropsWithChildren, useContext } from 'react';

/** The list of a zone without items. It is a constant, to avoid re-renders. */
export const emptyArray: readonly never[] = [];

/** The list that a zone provides to the repeaters inside. */
export const IterableContext = createContext<readonly unknown[]>(emptyArray);

/** Returns the list that a repeater renders: its own data, or else the nearest list that a zone provides. */
export function useIterableContext(data?: unknown): readonly unknown[] {
  const provided = useContext(IterableContext);
  return Array.isArray(data) ? data : provided;
}

type Props = PropsWithChildren<{
  /** The tags by which expressions inside find the value. */
  tags: readonly string[];
  value: unknown;
  /** The list for the repeaters inside. */
  items?: readonly unknown[];
  /** The state of the zone, or several. Only the children for these states are shown. */
  status: string | readonly string[];
}>;

/** Shows the children of a zone, and provides the data that the zone has fetched. */
export const ZoneContent = ({ children, items = emptyArray, status, tags, value }: Props) => (
  <ExpressionDataProvider tags={tags} value={value}>
    <IterableContext value={items}>{getChildrenWithLoadingState(children, status)}</IterableContext>
  </ExpressionDataProvider>
);
