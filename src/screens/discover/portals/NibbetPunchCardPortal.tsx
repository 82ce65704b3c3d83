import { StyleSheet, View } from 'react-native';
import { loyaltyTabQuery } from '@/backend/loyalty/queries/loyaltyTab';
import { NibbetPunchCard } from '@/screens/id/punchCard/NibbetPunchCard';
import { useDefinedQuery } from '@/state/query/defineQuery';

/** The member's punch card, if there is one. */
export default function NibbetPunchCardPortal() {
  const { data } = useDefinedQuery(loyaltyTabQuery());
  if (!data?.customerExtra?.activePunchCard) return null;
  return (
    <View style={styles.card}>
      <NibbetPunchCard inFeed />
    </View>
  );
}

const styles = StyleSheet.create({ card: { marginBottom: 20, marginHorizontal: 20 } });
