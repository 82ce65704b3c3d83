import { momentQuery } from '@/backend/loyalty/queries/moments';
import { LoadingScreen } from '@/components/ui/LoadingScreen/LoadingScreen';
import { i18n, keys } from '@/i18n/i18n';
import { MemberPage } from '@/screens/id/MemberPage/MemberPage';
import { useDefinedQuery } from '@/state/query/useDefinedQuery';
import { MomentDetailsComponent } from './MomentDetailsComponent';

/** The story behind one moment. */
export default function MomentDetails({ params }: { params: { momentId: string } }) {
  const query = momentQuery(params.momentId);
  const { data: moment, isError, isLoading } = useDefinedQuery(query);
  return (
    <MemberPage
      hasFailed={isError}
      isLoading={isLoading}
      onRefresh={query.invalidate}
      onRetry={query.invalidate}
      sentryLabel={i18n.string(keys.screenIds.moment)}
      title={moment?.title ?? undefined}
    >
      {moment ? <MomentDetailsComponent moment={moment} /> : <LoadingScreen />}
    </MemberPage>
  );
}
