import { StyleSheet, View } from 'react-native';
import { achievementsQuery } from '@/backend/loyalty/queries/achievements';
import { MemberList } from '@/screens/id/home/MemberList';
import { useDefinedPages } from '@/state/query/useDefinedPages';
import { AchievementCardGrid } from './AchievementCardGrid';

/** The member's achievements. */
export const AchievementsComponent = () => (
  <View style={styles.page}>
    <MemberList query={useDefinedPages(achievementsQuery())}>
      {(achievements) => <AchievementCardGrid achievements={achievements} />}
    </MemberList>
  </View>
);

const styles = StyleSheet.create({ page: { gap: 30, marginHorizontal: 20, paddingVertical: 15 } });
