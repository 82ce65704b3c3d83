import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useThrottledRefresh } from '@/components/ui/useMinimumDelay/useThrottledRefresh';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { useRefetchOnResume } from '@/core/query/useRefetchOnResume';
import { perSession } from '@/core/session/session';
import { debounceDelay } from '@/core/utilities/timing';
import { getExclusiveContent } from '@/customer/loyalty/loyalty';
import { i18n, keys } from '@/i18n/i18n';
import { QueryContent } from '@/navigation/page/QueryContent/QueryContent';
import { MemberPage } from '@/screens/id/MemberPage/MemberPage';
import {
  loyaltyExclusiveContentErrorSelector,
  loyaltyExclusiveContentSelector,
} from '@/state/selectors/loyalty';
import { MyContentComponent } from './MyContentComponent';

const INTERVAL_MS = 10 * ONE_SECOND_IN_MS;

/** Loads the content at most once per interval. A member who comes back sooner sees the last response. */
const getLoader = perSession(() => debounceDelay(getExclusiveContent, INTERVAL_MS));

/** The videos, pages and images that the member has unlocked. */
export default function MyContent() {
  const dispatch = useDispatch();
  return (
    <MemberPage
      onRefresh={useThrottledRefresh(() => getExclusiveContent(dispatch), INTERVAL_MS)}
      title={i18n.string(keys.id.content.title)}
    >
      <Contents />
    </MemberPage>
  );
}

function Contents() {
  const dispatch = useDispatch();
  const data = useSelector(loyaltyExclusiveContentSelector);
  const failure = useSelector(loyaltyExclusiveContentErrorSelector);
  const isError = failure !== undefined;
  const refetch = async () => getExclusiveContent(dispatch);
  useEffect(() => void getLoader()(dispatch), [dispatch]);
  useRefetchOnResume(isError, refetch, failure);
  return (
    <QueryContent query={{ data, isError, refetch }}>
      {(contents) => <MyContentComponent contents={contents} />}
    </QueryContent>
  );
}
