import type { CurrencyValue } from '@framework/storefront-api/prices';
import { View } from 'react-native';
import { Divider } from '@/components/ui/Divider';
import { Text } from '@/components/ui/Text/Text';
import { i18n, keys } from '@/i18n/i18n';
import type { VoskAddress, VoskOrder } from '@/records/loyalty/records.generated';
import { createStyles, useStyles } from '@/theme/styles';
import { getAmounts } from './amounts';

function StoreAddress({ address }: { address: VoskAddress }) {
  const { styles } = useStyles(stylesFactory);
  const [lineOne, city, stateCode, zip, phone] = (
    ['lineOne', 'city', 'stateCode', 'zip', 'phone'] as const
  ).map((name) => address[name]?.trim() ?? '');
  // Not every country has states.
  const stateAndZip = [stateCode, zip].filter(Boolean).join(' ');
  return (
    <>
      <View style={styles.section}>
        <Text style={styles.title} type="proxima-bold-xs">
          {i18n.string(keys.myOrderDetails.storeAddress)}
        </Text>
        <Text type="proxima-xs">{lineOne}</Text>
        <Text type="proxima-xs">{[city, stateAndZip].filter(Boolean).join(', ')}</Text>
        {phone !== '' && <Text type="proxima-xs">{phone}</Text>}
      </View>
      <Divider />
    </>
  );
}

function Row({ isBold, label, value }: { isBold?: boolean; label: string; value: string }) {
  const { styles } = useStyles(stylesFactory);
  const type = isBold ? 'proxima-bold-xs' : 'proxima-xs';
  return (
    <View style={styles.row}>
      <Text style={styles.label} type={type}>
        {label}
      </Text>
      <Text type={type}>{value}</Text>
    </View>
  );
}

/** The amounts of an order, and the store's address if it was made in a store. */
export function OrderSummary({ voskOrder }: { voskOrder: VoskOrder }) {
  const { styles } = useStyles(stylesFactory);
  const { refund, shipping, subtotal, tax, total } = getAmounts(voskOrder);
  const { store, totalLoyaltyPoints } = voskOrder;
  const address = store?.address;
  if (!address && !total) return null;

  const { myOrderDetails } = keys;
  const renderRow = (key: string, amount?: CurrencyValue, isBold?: boolean) =>
    amount && <Row isBold={isBold} label={i18n.string(key)} value={i18n.currency(amount)} />;
  return (
    <View style={styles.card}>
      {address && <StoreAddress address={address} />}
      {total && (
        <View style={styles.section}>
          {renderRow(myOrderDetails.subtotal, subtotal)}
          {renderRow(myOrderDetails.shippingTotal, shipping)}
          {renderRow(myOrderDetails.taxes, tax)}
          {renderRow(myOrderDetails.orderTotal, total, true)}
          {renderRow(myOrderDetails.refund, refund, true)}
          {typeof totalLoyaltyPoints === 'number' && (
            <Row
              isBold
              label={i18n.string(myOrderDetails.loyaltyPoints)}
              value={i18n.number(totalLoyaltyPoints)}
            />
          )}
        </View>
      )}
    </View>
  );
}

const stylesFactory = createStyles(({ systemBackgroundSecondary }) => ({
  card: { backgroundColor: systemBackgroundSecondary, borderRadius: 6, marginTop: 16 },
  section: { gap: 8, padding: 20 },
  title: { marginBottom: 4 },
  row: { flexDirection: 'row', gap: 12, justifyContent: 'space-between' },
  label: { flexShrink: 1 },
}));
