import type { AsyncStatus } from '@framework/app-builder/async/asyncState';
import type { CommonProps } from '@framework/app-builder/components/commonProps';
import { SelectiveContextProvider } from '@framework/app-builder/dql/binding/context';
import { getChildrenWithLoadingState } from '@framework/app-builder/dql/binding/slots';
import type { PropsWithChildren } from 'react';

/**
 * The props of the components that provide a customer's data. Without an id, they use the first instance of the account
 * domain.
 */
export type ProviderProps = PropsWithChildren<{ instanceId?: string }>;

export type AccountZoneProps = CommonProps & ProviderProps;

type AccountRecord = { readonly status: AsyncStatus; readonly [field: string]: unknown };

// The tags by which expressions find the customer's data. The second one is usually the status. Here, it is
// always "success", since the value itself contains the status.
const TAGS = ['AccountZone', 'success'];

/** Provides a part of the customer's data to expressions, and shows the children for its state. */
export const AccountDataProvider = ({ children, value }: PropsWithChildren<{ value: AccountRecord }>) => (
  <SelectiveContextProvider tags={TAGS} value={value}>
    {getChildrenWithLoadingState(children, value.status)}
  </SelectiveContextProvider>
);
