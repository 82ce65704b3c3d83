import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { LoadingScreen } from '@/components/ui/LoadingScreen/LoadingScreen';
import { useSpacedRefresh } from '@/components/ui/useMinimumDelay/useSpacedRefresh';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { perSession } from '@/core/session/session';
import { debounceDelay } from '@/core/utilities/timing';
import { getExclusiveContent } from '@/customer/loyalty/loyalty';
import { i18n, keys } from '@/i18n/i18n';
import { MemberPage } from '@/screens/id/MemberPage/MemberPage';
import { useIsLoggedIn } from '@/state/query/useIsLoggedIn';
import {
  loyaltyExclusiveContentErrorSelector,
  loyaltyExclusiveContentSelector,
} from '@/state/selectors/loyalty';
import { MyContentComponent } from './MyContentComponent';

const INTERVAL_MS = 10 * ONE_SECOND_IN_MS;

/** Whoever comes back soon finds what was loaded the last time. */
const getLoader = perSession(() => debounceDelay(getExclusiveContent, INTERVAL_MS));

/** The films, pages and pictures that the member has unlocked. */
export default function MyContent() {
  const dispatch = useDispatch();
  const isLoggedIn = useIsLoggedIn();
  const contents = useSelector(loyaltyExclusiveContentSelector);
  const error = useSelector(loyaltyExclusiveContentErrorSelector);
  const load = () => getExclusiveContent(dispatch);
  const refresh = useSpacedRefresh(load, INTERVAL_MS);
  useEffect(() => {
    if (isLoggedIn) getLoader()(dispatch);
  }, [dispatch, isLoggedIn]);
  return (
    <MemberPage
      hasFailed={!contents && Boolean(error)}
      onRefresh={refresh}
      onRetry={load}
      sentryLabel={i18n.string(keys.screenIds.myContent)}
      title={i18n.string(keys.id.content.title)}
    >
      {contents ? <MyContentComponent contents={contents} /> : <LoadingScreen />}
    </MemberPage>
  );
}
