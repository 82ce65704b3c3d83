import { StyleSheet, View } from 'react-native';
import { voskOrdersQuery } from '@/backend/loyalty/queries/orders';
import { Loading } from '@/components/ui/Loading/Loading';
import { ShowMore } from '@/screens/product/ShowMore/ShowMore';
import { infiniteDataToData } from '@/state/query/infiniteDataToData';
import { useDefinedPages } from '@/state/query/useDefinedPages';
import { NoOrders } from './NoOrders';
import { OrderCard } from './OrderCard';

/** The orders read so far, the newest first. */
export function OrdersComponent() {
  const { data, fetchNextPage, hasNextPage, isFetchingNextPage } = useDefinedPages(voskOrdersQuery());
  const orders = infiniteDataToData(data, (page) => page?.edges?.map(({ node }) => node));
  if (!orders) return <Loading />;
  if (orders.length === 0) return <NoOrders />;
  return (
    <View style={styles.list}>
      {orders.map((order) => (
        <OrderCard key={`${order.id}-${order.shopifyId}-${order.orderNumber}`} voskOrder={order} />
      ))}
      <ShowMore
        handleShowMorePress={fetchNextPage}
        hasNextPage={hasNextPage}
        isFetchingNextPage={isFetchingNextPage}
      />
    </View>
  );
}

const styles = StyleSheet.create({ list: { gap: 15, paddingHorizontal: 20 } });
