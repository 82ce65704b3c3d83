import { voskOrdersQuery } from '@/backend/loyalty/queries/orders';
import { useThrottledRefresh } from '@/components/ui/useMinimumDelay/useThrottledRefresh';
import { i18n, keys } from '@/i18n/i18n';
import { MemberPage } from '@/screens/id/MemberPage/MemberPage';
import { useDefinedPagedQuery } from '@/state/query/definePagedQuery';
import { OrdersComponent } from './OrdersComponent';

/** The member's orders, online and in stores. */
export default function Orders() {
  const { reload } = useDefinedPagedQuery(voskOrdersQuery());
  return (
    <MemberPage onRefresh={useThrottledRefresh(reload)} title={i18n.string(keys.screenTitles.orderHistory)}>
      <OrdersComponent />
    </MemberPage>
  );
}
