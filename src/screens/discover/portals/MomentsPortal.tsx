import { StyleSheet, View } from 'react-native';
import { momentQuery } from '@/backend/loyalty/queries/moments';
import { MomentCard } from '@/screens/id/Moments/MomentCard';
import { useDefinedQuery } from '@/state/query/defineQuery';
import { useVisitedStore } from './useVisitedStore';

/** The check-in at the store that the member is in. */
export default function MomentsPortal() {
  const { data: moment } = useDefinedQuery(momentQuery(useVisitedStore()?.moment_id ?? undefined));
  if (!moment) return null;
  return (
    <View style={styles.card}>
      <MomentCard height={240} moment={moment} paused rounded />
    </View>
  );
}

const styles = StyleSheet.create({ card: { marginBottom: 20, marginHorizontal: 20 } });
