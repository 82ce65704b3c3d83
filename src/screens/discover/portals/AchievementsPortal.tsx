import { StyleSheet, View } from 'react-native';
import { achievementMultiQuery } from '@/backend/loyalty/queries/achievements';
import { isStringArray } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';
import { AchievementCardGrid } from '@/screens/id/Achievements/AchievementCardGrid';
import { useDefinedQuery } from '@/state/query/defineQuery';
import { useVisitedStore } from './useVisitedStore';

/** The achievements of the store that the member is in. */
export default function AchievementsPortal() {
  const ids = parseJSON(useVisitedStore()?.achievement_ids, isStringArray);
  const { data } = useDefinedQuery(achievementMultiQuery(ids));
  // The links of the achievements lead here, so they are removed.
  const achievements = data?.flatMap((achievement) => (achievement ? { ...achievement, appLink: null } : []));
  if (!achievements?.length) return null;
  return (
    <View style={styles.grid}>
      <AchievementCardGrid achievements={achievements} cardMarginHorizontal={10} />
    </View>
  );
}

const styles = StyleSheet.create({ grid: { marginBottom: 20 } });
