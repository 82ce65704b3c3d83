import { exclusiveContentQuery } from '@/backend/loyalty/queries/offers';
import { useThrottledRefresh } from '@/components/ui/useMinimumDelay/useThrottledRefresh';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { i18n, keys } from '@/i18n/i18n';
import { QueryContent } from '@/navigation/page/QueryContent/QueryContent';
import { ShowMore } from '@/navigation/page/ShowMore';
import { MemberPage } from '@/screens/id/MemberPage/MemberPage';
import { useDefinedPagedQuery } from '@/state/query/definePagedQuery';
import { getNodes, infiniteDataToData } from '@/state/query/infiniteDataToData';
import { useFetchAllPages } from '@/state/query/useFetchAllPages';
import { MyContentComponent } from './MyContentComponent';

/** The videos, pages and images that the member has unlocked. */
export default function MyContent() {
  const contents = useDefinedPagedQuery(exclusiveContentQuery());
  const { data, fetchNextPage, hasNextPage } = contents;
  const items = infiniteDataToData(data, getNodes) ?? [];
  useFetchAllPages(contents);
  const refresh = useThrottledRefresh(contents.refetch, 10 * ONE_SECOND_IN_MS);
  return (
    <MemberPage onRefresh={refresh} title={i18n.string(keys.id.content.title)}>
      <QueryContent query={contents}>
        {() => (
          <>
            {(items.length > 0 || !hasNextPage) && <MyContentComponent contents={items} />}
            <ShowMore
              handleShowMorePress={fetchNextPage}
              hasNextPage={hasNextPage}
              isFetchingNextPage={contents.isHydrating || contents.isFetchingNextPage}
            />
          </>
        )}
      </QueryContent>
    </MemberPage>
  );
}
