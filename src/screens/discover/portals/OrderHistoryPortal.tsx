import { Image, View } from 'react-native';
import { voskOrdersQuery } from '@/backend/loyalty/queries/orders';
import { Divider } from '@/components/ui/Divider';
import { Loading } from '@/components/ui/Loading';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { formatTime, useAppTimezone } from '@/core/dates/appTimezone';
import { isBefore, SHORT_DATE_FORMAT, subtractWeeks } from '@/core/dates/operations';
import { getServiceTime } from '@/core/dates/serviceTime';
import { voskMoneyToCurrencyValue } from '@/core/utilities/money';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import type { VoskOrderReduced } from '@/records/loyalty/records.generated';
import { sendAnalyticsEvent } from '@/reports/analytics/events';
import { getOrderPath } from '@/screens/account/Orders/getOrderPath';
import { useDefinedPagedQuery } from '@/state/query/definePagedQuery';
import { getNodes, infiniteDataToData } from '@/state/query/infiniteDataToData';
import { assetsImages } from '@/theme/images/assetsImages';
import { createStyles, useStyles } from '@/theme/styles';
import { PortalSection } from './PortalSection';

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
        <Order key={`${order.id}-${order.shopifyId}`} voskOrder={order} />
      ))}
      <Divider />
    </PortalSection>
  );
}

/** An order in one line, with a link that opens it. */
function Order({ voskOrder }: { voskOrder: VoskOrderReduced }) {
  const { palette, styles } = useStyles(stylesFactory);
  const { push } = useNavigator();
  const { orderedAt, orderNumber, shopifyId, totalAmount } = voskOrder;
  const total = voskMoneyToCurrencyValue(totalAmount);
  const details = [formatTime(orderedAt, useAppTimezone(), SHORT_DATE_FORMAT), total && i18n.currency(total)];
  const status = i18n.string(keys.myOrders.portal.status);
  const openOrder = () => {
    sendAnalyticsEvent({
      eventType: 'for_you_orders_view_order_details',
      order_number: orderNumber,
      shopify_id: shopifyId,
    });
    push(getOrderPath(voskOrder));
  };
  return (
    <View style={styles.row}>
      <Text style={styles.details} type="proxima-2xs">
        {details.filter(Boolean).join(' | ')}
      </Text>
      <Pressable
        accessibilityLabel={i18n.string(keys.myOrders.viewDetails)}
        accessibilityRole="button"
        details={[status]}
        onPress={openOrder}
        style={styles.link}
      >
        <Text style={styles.status} type="proxima-2xs">
          {status}
        </Text>
        <Image source={assetsImages.arrowRight} tintColor={palette.iconPrimary} />
      </Pressable>
    </View>
  );
}

const stylesFactory = createStyles(({ bordersLight }) => ({
  row: {
    alignItems: 'center',
    borderColor: bordersLight,
    borderTopWidth: 1,
    flexDirection: 'row',
    gap: 12,
    justifyContent: 'space-between',
  },
  // On a narrow phone, the amount wraps below the date. With large text, these lines are higher than the link.
  details: { flexShrink: 1, paddingVertical: 8 },
  link: { alignItems: 'center', flexDirection: 'row', flexShrink: 1, gap: 8, minHeight: 48 },
  status: { flexShrink: 1 },
}));
