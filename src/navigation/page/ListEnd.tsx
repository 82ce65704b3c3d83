import type { UseInfiniteQueryResult } from '@tanstack/react-query';
import { Loading } from '@/components/ui/Loading';
import { TryAgain } from './TryAgain';

type List = Pick<UseInfiniteQueryResult, 'data' | 'failureCount' | 'fetchNextPage' | 'hasNextPage'>;

/** The end of a list that loads all its pages automatically: a spinner, or "Retry" after a failure. */
export function ListEnd({ list }: { list: List }) {
  if (list.data && !list.hasNextPage) return null;
  return list.failureCount > 0 ? <TryAgain onPress={() => list.fetchNextPage()} /> : <Loading />;
}
