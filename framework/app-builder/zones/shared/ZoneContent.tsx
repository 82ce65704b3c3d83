import { SelectiveContextProvider } from '@framework/app-builder/dql/binding/context';
import { getChildrenWithLoadingState } from '@framework/app-builder/dql/binding/slots';
import type { PropsWithChildren } from 'react';
import { emptyArray } from './emptyArray';
import { IterableProvider } from './iterableContext';

type Props = PropsWithChildren<{
  /** The tags by which expressions inside find the value. */
  tags: readonly string[];
  value: unknown;
  /** The list that repeaters inside draw. */
  items?: readonly unknown[];
  /** The state of the zone. Only the children for this state are shown, or for these states. */
  status: string | readonly string[];
}>;

/** Shows the children of a zone, and lets them use the data that the zone has fetched. */
export const ZoneContent = ({ children, items = emptyArray, status, tags, value }: Props) => (
  <SelectiveContextProvider tags={tags} value={value}>
    <IterableProvider value={items}>{getChildrenWithLoadingState(children, status)}</IterableProvider>
  </SelectiveContextProvider>
);
