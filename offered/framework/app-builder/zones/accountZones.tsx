import { AnchorView } from '@framework/app-builder/components/AnchorView';
import type { CommonProps } from '@framework/app-builder/components/commonProps';
import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { ExpressionDataProvider } from '@framework/app-builder/dql/binding/context';
import { getChildrenWithLoadingState } from '@framework/app-builder/dql/binding/slots';
import type { AsyncStatus } from '@framework/app-builder/store/asyncState';
import { IterableContext } from '@framework/app-builder/zones/shared/ZoneContent';
import {
  useAccountAddressesInstance,
  useAccountInstance,
  useAccountOrdersInstance,
  useAccountPaymentMethodsInstance,
} from '../domains/accountHooks';

/** Without an id, a zone uses the first instance of the account domain. */
type Props = CommonProps & { instanceId?: string };

type AccountRecord = { readonly status: AsyncStatus; readonly [field: string]: unknown };

// The tags by which expressions find the customer's data. The second one is usually the status. Here, it is
// always "success", since the value itself contains the status.
const TAGS = ['AccountZone', 'success'];

/** Provides a part of the customer's data to expressions, and shows the children for its state. */
const AccountData = ({ children, value, ...view }: CommonProps & { value: AccountRecord }) => (
  <AnchorView {...view}>
    <ExpressionDataProvider tags={TAGS} value={value}>
      {getChildrenWithLoadingState(children, value.status)}
    </ExpressionDataProvider>
  </AnchorView>
);

function BaseAccountZone({ instanceId, ...zone }: Props) {
  const { data: account, status } = useAccountInstance(instanceId);
  return <AccountData {...zone} value={{ account, instanceId, status }} />;
}

/** Provides the customer's addresses to expressions only: a `SerializableRepeater` inside needs them as its `data`. */
function BaseAccountAddressesZone({ instanceId, ...zone }: Props) {
  const { data: addresses, status } = useAccountAddressesInstance(instanceId);
  return <AccountData {...zone} value={{ addresses, instanceId, status }} />;
}

/** Provides the customer's orders. Repeaters inside render them. */
function BaseAccountOrdersZone({ instanceId, ...zone }: Props) {
  const { data: orders, status } = useAccountOrdersInstance(instanceId);
  return (
    <IterableContext value={orders}>
      <AccountData {...zone} value={{ orders, instanceId, status }} />
    </IterableContext>
  );
}

/** Provides the customer's payment methods. Repeaters inside render them. */
function BaseAccountPaymentMethodsZone({ instanceId, ...zone }: Props) {
  const { data: paymentMethods, status } = useAccountPaymentMethodsInstance(instanceId);
  return (
    <IterableContext value={paymentMethods}>
      <AccountData {...zone} value={{ paymentMethods, instanceId, status }} />
    </IterableContext>
  );
}

export const AccountZone = bindComponent(BaseAccountZone, {});
export const AccountAddressesZone = bindComponent(BaseAccountAddressesZone, { instanceId: 'text' });
export const AccountOrdersZone = bindComponent(BaseAccountOrdersZone, { instanceId: 'text' });
export const AccountPaymentMethodsZone = bindComponent(BaseAccountPaymentMethodsZone, { instanceId: 'text' });
