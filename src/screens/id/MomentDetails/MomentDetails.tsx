import { momentQuery } from '@/backend/loyalty/queries/moments';
import { QueryContent } from '@/navigation/page/QueryContent/QueryContent';
import { MemberPage } from '@/screens/id/MemberPage/MemberPage';
import { useDefinedQuery } from '@/state/query/defineQuery';
import { MomentDetailsComponent } from './MomentDetailsComponent';

export default function MomentDetails({ params }: { params: { momentId: string } }) {
  const moment = useDefinedQuery(momentQuery(params.momentId));
  return (
    <MemberPage onRefresh={moment.refetch} title={moment.data?.title ?? undefined}>
      <QueryContent query={moment}>
        {(loadedMoment) => <MomentDetailsComponent moment={loadedMoment} />}
      </QueryContent>
    </MemberPage>
  );
}
