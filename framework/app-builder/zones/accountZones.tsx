import { AnchorView } from '../components/AnchorView';
import type { CommonProps } from '../components/commonProps';
import { TriggerArea } from '../components/TriggerArea';
import { bindComponent } from '../dql/binding/bindComponent';
import { ExpressionDataProvider } from '../dql/binding/context';
import { getChildrenWithLoadingState } from '../dql/binding/slots';
import { useInstance } from '../store/pageStore';
import { useLoadedEntry } from './shared/useLoadedEntry';
import { emptyArray, IterableContext } from './shared/ZoneContent';

type Props = CommonProps & { instanceId?: string };

// The tags by which expressions find the customer's data. The second one is usually the status. Here, it is
// always "success", since the value itself contains the status.
const TAGS = ['AccountZone', 'success'];

type Value = { readonly status: string; readonly [name: string]: unknown };

/** Provides a part of the customer's data to expressions, and shows the children for its state. */
const AccountData = ({ children, value, ...view }: CommonProps & { value: Value }) => (
  <AnchorView {...view}>
    <ExpressionDataProvider tags={TAGS} value={value}>
      {getChildrenWithLoadingState(children, value.status)}
    </ExpressionDataProvider>
  </AnchorView>
);

function BaseAccountZone({ instanceId, ...zone }: Props) {
  const customer = useInstance('account', instanceId);
  useLoadedEntry({
    id: instanceId,
    value: customer?.account,
    add: undefined,
    fetch: () => customer?.fetch(),
  });
  const { payload: account, status = 'failure' } = customer?.account ?? {};
  return <AccountData {...zone} value={{ account, instanceId, status }} />;
}

function BaseLogoutTrigger({ instanceId, ...area }: Props) {
  const customer = useInstance('account', instanceId);
  return <TriggerArea {...area} onPress={() => customer?.logout()} />;
}

/** Shows a list of the customer's data that pages of this app don't get, such as the orders. It stays empty. */
function EmptyList({ instanceId, name, ...zone }: Props & { name: string }) {
  const status = useInstance('account', instanceId) ? 'idle' : 'failure';
  return <AccountData {...zone} value={{ [name]: emptyArray, instanceId, status }} />;
}

const BaseAccountAddressesZone = (zone: Props) => <EmptyList {...zone} name="addresses" />;

const BaseAccountOrdersZone = (zone: Props) => (
  <IterableContext value={emptyArray}>
    <EmptyList {...zone} name="orders" />
  </IterableContext>
);

const BaseAccountPaymentMethodsZone = (zone: Props) => (
  <IterableContext value={emptyArray}>
    <EmptyList {...zone} name="paymentMethods" />
  </IterableContext>
);

export const AccountZone = bindComponent(BaseAccountZone, {});
export const LogoutTrigger = bindComponent(BaseLogoutTrigger, {});
export const AccountAddressesZone = bindComponent(BaseAccountAddressesZone, { instanceId: 'text' });
export const AccountOrdersZone = bindComponent(BaseAccountOrdersZone, { instanceId: 'text' });
export const AccountPaymentMethodsZone = bindComponent(BaseAccountPaymentMethodsZone, { instanceId: 'text' });
