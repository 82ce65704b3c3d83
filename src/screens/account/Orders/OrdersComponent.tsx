import { StyleSheet, View } from 'react-native';
import { getOrderKey, voskOrdersQuery } from '@/backend/loyalty/queries/orders';
import { QueryContent } from '@/navigation/page/QueryContent/QueryContent';
import { ShowMore } from '@/navigation/page/ShowMore';
import { useDefinedPagedQuery } from '@/state/query/definePagedQuery';
import { getNodes, infiniteDataToData } from '@/state/query/infiniteDataToData';
import { NoOrders } from './NoOrders';
import { OrderCard } from './OrderCard';

/** The orders that have loaded so far, newest first. */
export function OrdersComponent() {
  const query = useDefinedPagedQuery(voskOrdersQuery());
  const orders = infiniteDataToData(query.data, getNodes) ?? [];
  return (
    <QueryContent empty={<NoOrders />} isEmpty={({ pages }) => !pages[0]?.edges?.length} query={query}>
      {() => (
        <View style={styles.list}>
          {orders.map((order) => (
            <OrderCard key={getOrderKey(order)} voskOrder={order} />
          ))}
          <ShowMore
            handleShowMorePress={query.fetchNextPage}
            hasNextPage={query.hasNextPage}
            isFetchingNextPage={query.isFetchingNextPage}
          />
        </View>
      )}
    </QueryContent>
  );
}

const styles = StyleSheet.create({ list: { gap: 15, paddingHorizontal: 20 } });
