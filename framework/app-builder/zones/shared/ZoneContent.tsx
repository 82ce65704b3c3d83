import { SelectiveContextProvider } from '@framework/app-builder/dql/binding/context';
import { getChildrenWithLoadingState } from '@framework/app-builder/dql/binding/slots';
import type { PropsWithChildren } from 'react';
import { emptyArray } from './emptyArray';
import { IterableContext } from './iterableContext';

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
  <SelectiveContextProvider tags={tags} value={value}>
    <IterableContext value={items}>{getChildrenWithLoadingState(children, status)}</IterableContext>
  </SelectiveContextProvider>
);
