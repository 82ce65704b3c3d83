import type { UseInfiniteQueryResult } from '@tanstack/react-query';
import { Loading } from '@/components/ui/Loading/Loading';
import { TryAgain } from './TryAgain';

type List = Pick<UseInfiniteQueryResult, 'data' | 'failureCount' | 'fetchNextPage' | 'hasNextPage'>;

/** Below a list that loads to its last page by itself: more is on its way, or could not be had. */
export function ListEnd({ list }: { list: List }) {
  if (list.data && !list.hasNextPage) return null;
  return list.failureCount > 0 ? <TryAgain onPress={() => list.fetchNextPage()} /> : <Loading />;
}
