import { voskOrdersQuery } from '@/backend/loyalty/queries/orders';
import { Divider } from '@/components/ui/Divider';
import { Loading } from '@/components/ui/Loading';
import { isBefore, subtractWeeks } from '@/core/dates/operations';
import { getServiceTime } from '@/core/dates/serviceTime';
import { i18n, keys } from '@/i18n/i18n';
import type { VoskOrderReduced } from '@/records/loyalty/records.generated';
import { useDefinedPagedQuery } from '@/state/query/definePagedQuery';
import { getNodes, infiniteDataToData } from '@/state/query/infiniteDataToData';
import { PortalSection } from '../PortalSection';
import { OrderCardPortal } from './OrderCardPortal';

const isRecent = ({ orderedAt }: VoskOrderReduced): boolean =>
  !orderedAt || !isBefore(orderedAt, subtractWeeks(getServiceTime(), 3));

/** The member's orders of the last three weeks. */
export default function OrderHistoryPortal() {
  const { data, isLoading } = useDefinedPagedQuery(voskOrdersQuery());
  const orders = infiniteDataToData(data, getNodes) ?? [];
  const recent = orders.filter(isRecent);
  if (isLoading) return <Loading />;
  const [newest] = orders;
  if (!newest || !isRecent(newest)) return null;
  return (
    <PortalSection title={i18n.string(keys.forYou.orders)}>
      {recent.map((order) => (
        <OrderCardPortal key={`${order.id}-${order.shopifyId}`} voskOrder={order} />
      ))}
      <Divider />
    </PortalSection>
  );
}
