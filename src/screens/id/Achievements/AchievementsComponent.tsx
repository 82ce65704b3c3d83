import { StyleSheet } from 'react-native';
import { achievementsQuery } from '@/backend/loyalty/queries/achievements';
import { MemberList } from '@/screens/id/home/MemberList';
import { useDefinedPagedQuery } from '@/state/query/definePagedQuery';
import { AchievementCardGrid } from './AchievementCardGrid';

export const AchievementsComponent = () => (
  <MemberList query={useDefinedPagedQuery(achievementsQuery())} style={styles.list}>
    {(achievements) => <AchievementCardGrid achievements={achievements} />}
  </MemberList>
);

const styles = StyleSheet.create({ list: { gap: 30, marginHorizontal: 20, paddingVertical: 15 } });
