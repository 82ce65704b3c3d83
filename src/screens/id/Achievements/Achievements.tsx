import { achievementsQuery } from '@/backend/loyalty/queries/achievements';
import { i18n, keys } from '@/i18n/i18n';
import { MemberPage } from '@/screens/id/MemberPage/MemberPage';
import { useDefinedPagedQuery } from '@/state/query/definePagedQuery';
import { AchievementsComponent } from './AchievementsComponent';

/** All achievements, including those not reached yet. */
export default function Achievements() {
  const { refetch } = useDefinedPagedQuery(achievementsQuery());
  return (
    <MemberPage onRefresh={refetch} title={i18n.string(keys.id_v2.loyalty.achievements.title)}>
      <AchievementsComponent />
    </MemberPage>
  );
}
