import { StyleSheet, View } from 'react-native';
import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { cleanOutQuery } from '@/backend/loyalty/queries/accessOffers';
import { initialAccessOffersQuery, loyaltyTabQuery } from '@/backend/loyalty/queries/loyaltyTab';
import { ACCESS_GROUP } from '@/core/enums/loyalty';
import { TryAgain } from '@/navigation/page/TryAgain';
import { useDefinedPagedQuery } from '@/state/query/definePagedQuery';
import { useDefinedQuery } from '@/state/query/defineQuery';

/** Shows "Retry" for sections that failed to load. Without the member's record, the points row has that button. */
export function SectionsError() {
  const { data: customer } = useVoskCustomerQuery();
  const accessOffers = useDefinedQuery(initialAccessOffersQuery());
  const loyaltyData = useDefinedQuery(loyaltyTabQuery());
  const cleanOut = useDefinedPagedQuery(cleanOutQuery({ group: ACCESS_GROUP.Live }));
  const failedQueries = [accessOffers, loyaltyData, cleanOut].filter(({ data, isError }) => isError && !data);
  if (!customer || failedQueries.length === 0) return null;
  return (
    <View style={styles.notice}>
      <TryAgain onPress={() => Promise.all(failedQueries.map(({ refetch }) => refetch()))} />
    </View>
  );
}

const styles = StyleSheet.create({ notice: { marginBottom: 40 } });
