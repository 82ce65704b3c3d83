import type { AsyncStatus } from '@framework/app-builder/async/asyncState';
import type { CommonProps } from '@framework/app-builder/components/commonProps';
import { SelectiveContextProvider } from '@framework/app-builder/dql/binding/context';
import { getChildrenWithLoadingState } from '@framework/app-builder/dql/binding/slots';
import type { PropsWithChildren } from 'react';

/** What the providers of a customer's data are given. Without an id they show the first customer that there is. */
export type ProviderProps = PropsWithChildren<{ instanceId?: string }>;

export type AccountZoneProps = CommonProps & ProviderProps;

type AccountRecord = { readonly status: AsyncStatus; readonly [field: string]: unknown };

// The state is in the record: the second tag is the same whatever that is.
const TAGS = ['AccountZone', 'success'];

/** Lets expressions inside read a part of the customer's data, and shows the children for its state. */
export const PublishedAccount = ({ children, value }: PropsWithChildren<{ value: AccountRecord }>) => (
  <SelectiveContextProvider tags={TAGS} value={value}>
    {getChildrenWithLoadingState(children, value.status)}
  </SelectiveContextProvider>
);
