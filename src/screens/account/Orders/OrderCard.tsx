import { View } from 'react-native';
import { voskMoneyToCurrencyValue } from '@/commerce/products/money';
import { Divider } from '@/components/ui/Divider/Divider';
import { Pressable } from '@/components/ui/Pressable/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { formatTime, useAppTimezone } from '@/core/dates/appTimezone';
import { SHORT_DATE_FORMAT } from '@/core/dates/operations';
import { logError } from '@/core/logging/console';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import type { VoskOrderReduced } from '@/records/loyalty/records.generated';
import { createStyles, useStyles } from '@/theme/styles';
import { getOrderPath } from './getOrderPath';

export enum PurchaseLocation {
  inStore,
  web,
}

const getLocation = ({ store }: VoskOrderReduced): PurchaseLocation =>
  store?.address ? PurchaseLocation.inStore : PurchaseLocation.web;

/** An order in the history, with a button that opens its screen. */
export function OrderCard({ voskOrder }: { voskOrder?: VoskOrderReduced }) {
  const { styles } = useStyles(stylesFactory);
  const { push } = useNavigator();
  const zone = useAppTimezone();
  if (!voskOrder) return null;
  const { orderedAt, orderNumber, shopifyId, totalAmount } = voskOrder;
  const total = voskMoneyToCurrencyValue(totalAmount);
  const location =
    getLocation(voskOrder) === PurchaseLocation.inStore
      ? keys.myOrders.purchaseLocation.inStore
      : keys.myOrders.purchaseLocation.web;
  const label = i18n.string(keys.myOrders.viewDetails);

  const open = () => {
    try {
      push(getOrderPath(voskOrder));
    } catch (error) {
      logError(error);
    }
  };

  return (
    <View style={styles.card}>
      <View style={styles.details}>
        <Text style={styles.date} type="georgia-lg">
          {formatTime(orderedAt, zone, SHORT_DATE_FORMAT)}
        </Text>
        <Text type="base-xs">{`${i18n.string(keys.myOrders.orderNumber)}: ${orderNumber || shopifyId || ''}`}</Text>
        <Text type="base-xs">{`${i18n.string(keys.myOrders.location)}: ${i18n.string(location)}`}</Text>
        {total && (
          <Text type="base-xs">{`${i18n.string(keys.myOrders.total)}: ${i18n.currency(total)}`}</Text>
        )}
      </View>
      <Divider />
      <Pressable accessibilityLabel={label} accessibilityRole="button" onPress={open} style={styles.button}>
        <Text type="proxima-2xs">{label}</Text>
      </Pressable>
    </View>
  );
}

const stylesFactory = createStyles(({ systemBackgroundSecondary }) => ({
  card: { backgroundColor: systemBackgroundSecondary, borderRadius: 6, overflow: 'hidden' },
  details: { gap: 6, padding: 20 },
  date: { marginBottom: 4 },
  button: { alignItems: 'center', justifyContent: 'center', minHeight: 44 },
}));
