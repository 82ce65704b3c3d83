import { Image, View } from 'react-native';
import { getOrderKey, voskOrdersQuery } from '@/backend/loyalty/queries/orders';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { Divider } from '@/components/ui/Divider';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { useThrottledRefresh } from '@/components/ui/useMinimumInterval/useThrottledRefresh';
import { formatTime, useAppTimezone } from '@/core/dates/appTimezone';
import { SHORT_DATE_FORMAT } from '@/core/dates/operations';
import { voskMoneyToCurrencyValue } from '@/core/utilities/money';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { QueryContent } from '@/navigation/page/QueryContent';
import { ShowMore } from '@/navigation/page/ShowMore';
import type { VoskOrderReduced } from '@/records/loyalty/records.generated';
import { MemberPage } from '@/screens/id/MemberPage/MemberPage';
import { useDefinedPagedQuery } from '@/state/query/definePagedQuery';
import { getNodes, infiniteDataToData } from '@/state/query/infiniteDataToData';
import { assetsImages } from '@/theme/images/assetsImages';
import { createStyles, useStyles } from '@/theme/styles';
import { getOrderPath } from './getOrderPath';

/** The member's orders, online and in stores, newest first. */
export default function Orders() {
  const query = useDefinedPagedQuery(voskOrdersQuery());
  const { styles } = useStyles(stylesFactory);
  const orders = infiniteDataToData(query.data, getNodes) ?? [];
  return (
    <MemberPage
      onRefresh={useThrottledRefresh(query.reload)}
      title={i18n.string(keys.screenTitles.orderHistory)}
    >
      <QueryContent empty={<NoOrders />} isEmpty={({ pages }) => !pages[0]?.edges?.length} query={query}>
        {() => (
          <View style={styles.list}>
            {orders.map((order) => (
              <OrderCard key={getOrderKey(order)} order={order} />
            ))}
            <ShowMore
              handleShowMorePress={query.fetchNextPage}
              hasNextPage={query.hasNextPage}
              isFetchingNextPage={query.isFetchingNextPage}
            />
          </View>
        )}
      </QueryContent>
    </MemberPage>
  );
}

function NoOrders() {
  const { open, pop } = useNavigator();
  const { palette, styles } = useStyles(stylesFactory);
  const openShop = () => {
    pop();
    open('/shop');
  };
  return (
    <View style={styles.empty}>
      <Image source={assetsImages.bag} style={styles.bag} tintColor={palette.iconPrimary} />
      <Text>{i18n.string(keys.myOrders.noOrders)}</Text>
      <CTAButton handleOnPress={openShop} style={styles.shop} text={i18n.string(keys.cart.shopNow)} />
    </View>
  );
}

/** An order in the history, with a button that opens its screen. */
function OrderCard({ order }: { order: VoskOrderReduced }) {
  const { styles } = useStyles(stylesFactory);
  const { push } = useNavigator();
  const { orderedAt, orderNumber, shopifyId, store, totalAmount } = order;
  const date = formatTime(orderedAt, useAppTimezone(), SHORT_DATE_FORMAT);
  const total = voskMoneyToCurrencyValue(totalAmount);
  const { location, orderNumber: number, purchaseLocation, total: totalKey, viewDetails } = keys.myOrders;
  const place = i18n.string(store?.address ? purchaseLocation.inStore : purchaseLocation.web);
  const label = i18n.string(viewDetails);
  return (
    <View style={styles.card}>
      <View style={styles.details}>
        <Text style={styles.date} type="georgia-lg">
          {date}
        </Text>
        <Text type="base-xs">{`${i18n.string(number)}: ${orderNumber || shopifyId || ''}`}</Text>
        <Text type="base-xs">{`${i18n.string(location)}: ${place}`}</Text>
        {total && <Text type="base-xs">{`${i18n.string(totalKey)}: ${i18n.currency(total)}`}</Text>}
      </View>
      <Divider />
      <Pressable
        accessibilityLabel={label}
        accessibilityRole="button"
        onPress={() => push(getOrderPath(order))}
        style={styles.button}
      >
        <Text type="proxima-2xs">{label}</Text>
      </Pressable>
    </View>
  );
}

const stylesFactory = createStyles(({ systemBackgroundSecondary }) => ({
  list: { gap: 15, paddingHorizontal: 20 },
  empty: { alignItems: 'center', gap: 24, paddingHorizontal: 20, paddingTop: 120 },
  bag: { height: 46, width: 39 },
  shop: { width: 200 },
  card: { backgroundColor: systemBackgroundSecondary, borderRadius: 6, overflow: 'hidden' },
  details: { gap: 6, padding: 20 },
  date: { marginBottom: 4 },
  button: { alignItems: 'center', justifyContent: 'center', minHeight: 44 },
}));
