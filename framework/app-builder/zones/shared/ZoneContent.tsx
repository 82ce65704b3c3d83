import { SelectiveContextProvider } from '@framework/app-builder/dql/binding/context';
import { getChildrenWithLoadingState } from '@framework/app-builder/dql/binding/slots';
import type { PropsWithChildren } from 'react';
import { emptyArray } from './emptyArray';
import { IterableProvider } from './iterableContext';

type Props = PropsWithChildren<{
  /** By these, expressions inside find the value. */
  tags: readonly string[];
  value: unknown;
  /** What repeaters inside draw. */
  items?: readonly unknown[];
  /** Only the children for this state are shown. */
  status: string;
}>;

/** Shows what lies in a zone, and lets it use what the zone has fetched. */
export const ZoneContent = ({ children, items = emptyArray, status, tags, value }: Props) => (
  <SelectiveContextProvider tags={tags} value={value}>
    <IterableProvider value={items}>{getChildrenWithLoadingState(children, status)}</IterableProvider>
  </SelectiveContextProvider>
);
