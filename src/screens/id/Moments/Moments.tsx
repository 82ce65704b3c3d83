import { momentsQuery } from '@/backend/loyalty/queries/moments';
import { i18n, keys } from '@/i18n/i18n';
import { MemberPage } from '@/screens/id/MemberPage/MemberPage';
import { useDefinedPagedQuery } from '@/state/query/definePagedQuery';
import { MomentsComponent } from './MomentsComponent';

/** All moments: places where members can check in for points. */
export default function Moments() {
  const { reload } = useDefinedPagedQuery(momentsQuery());
  return (
    <MemberPage onRefresh={() => reload()} title={i18n.string(keys.id_v2.loyalty.moments.title)}>
      <MomentsComponent />
    </MemberPage>
  );
}
