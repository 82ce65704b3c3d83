import { StyleSheet, View } from 'react-native';
import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { cleanOutQuery } from '@/backend/loyalty/queries/accessOffers';
import { initialLoyalty1Query, initialLoyalty2Query } from '@/backend/loyalty/queries/startUp';
import { ACCESS_GROUP } from '@/core/enums/loyalty';
import { TryAgain } from '@/navigation/page/TryAgain';
import { useDefinedPages } from '@/state/query/definePagedQuery';
import { useDefinedQuery } from '@/state/query/defineQuery';

/**
 * Shows "Retry" for sections that failed to load. If the member's record is missing, `MissingPoints` shows it instead.
 */
export function MissingSections() {
  const { data: customer } = useVoskCustomerQuery();
  const access = useDefinedQuery(initialLoyalty1Query());
  const start = useDefinedQuery(initialLoyalty2Query());
  const cleanOut = useDefinedPages(cleanOutQuery({ group: ACCESS_GROUP.Live }));
  const missing = [access, start, cleanOut].filter(({ data, isError }) => isError && !data);
  if (!customer || missing.length === 0) return null;
  return (
    <View style={styles.notice}>
      <TryAgain onPress={() => Promise.all(missing.map(({ refetch }) => refetch()))} />
    </View>
  );
}

const styles = StyleSheet.create({ notice: { marginBottom: 40 } });
