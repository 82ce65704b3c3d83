import { partialMatchKey, type QueryKey } from '@tanstack/react-query';
import { g } from '@/core/guards/g';
import { logSentryBreadcrumb } from '@/core/logging/breadcrumbs';

type Call = { queryKey: QueryKey; answer: Promise<unknown> };

/** The calls under way in the whole app. */
const calls = new Map<string, Call>();

const hasPageParam = g.object({ pageParam: g.nonNullable() });

/** The pages of a list share a key but not an answer. */
const getCallId = (queryKey: QueryKey, context: unknown): string =>
  JSON.stringify(hasPageParam(context) ? [queryKey, context.pageParam] : queryKey);

/** Joins a call to one of the same query that still runs. */
export const mutexQueryFn =
  <C, T>({ queryFn, queryKey }: { queryFn: (context: C) => Promise<T>; queryKey: QueryKey }) =>
  (context: C): Promise<T> => {
    const id = getCallId(queryKey, context);
    const running = calls.get(id);
    if (running) {
      logSentryBreadcrumb(`${JSON.stringify(queryKey)} request duplicated.`);
      // A key has one kind of answer.
      return running.answer as Promise<T>;
    }
    const answer = queryFn(context).finally(() => {
      if (calls.get(id)?.answer === answer) calls.delete(id);
    });
    calls.set(id, { queryKey, answer });
    return answer;
  };

/** Whoever asks from now on starts anew: the calls under way were the last customer's. */
export function forgetCalls(prefix: QueryKey): void {
  calls.forEach(({ queryKey }, id) => {
    if (partialMatchKey(queryKey, prefix)) calls.delete(id);
  });
}
