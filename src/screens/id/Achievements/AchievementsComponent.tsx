import { StyleSheet } from 'react-native';
import { achievementsQuery } from '@/backend/loyalty/queries/achievements';
import { ShowMoreList } from '@/screens/id/MemberPage/ShowMoreList';
import { useDefinedPagedQuery } from '@/state/query/definePagedQuery';
import { AchievementCardGrid } from './AchievementCardGrid';

export const AchievementsComponent = () => (
  <ShowMoreList query={useDefinedPagedQuery(achievementsQuery())} style={styles.list}>
    {(achievements) => <AchievementCardGrid achievements={achievements} />}
  </ShowMoreList>
);

const styles = StyleSheet.create({ list: { gap: 30, marginHorizontal: 20, paddingVertical: 15 } });
