import { StyleSheet } from 'react-native';
import { achievementsQuery } from '@/backend/loyalty/queries/achievements';
import { i18n, keys } from '@/i18n/i18n';
import { MemberPage } from '@/screens/id/MemberPage/MemberPage';
import { ShowMoreList } from '@/screens/id/MemberPage/ShowMoreList';
import { useDefinedPagedQuery } from '@/state/query/definePagedQuery';
import { AchievementCardGrid } from './AchievementCardGrid';

/** All achievements, including those not reached yet. */
export default function Achievements() {
  const { refetch } = useDefinedPagedQuery(achievementsQuery());
  return (
    <MemberPage onRefresh={refetch} title={i18n.string(keys.id_v2.loyalty.achievements.title)}>
      <AchievementList />
    </MemberPage>
  );
}

export const AchievementList = () => (
  <ShowMoreList query={useDefinedPagedQuery(achievementsQuery())} style={styles.list}>
    {(achievements) => <AchievementCardGrid achievements={achievements} />}
  </ShowMoreList>
);

const styles = StyleSheet.create({ list: { gap: 30, marginHorizontal: 20, paddingVertical: 15 } });
