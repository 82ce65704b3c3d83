type Waiting = {
  readonly isError: boolean;
  readonly isFetchedAfterMount: boolean;
  readonly isLoading: boolean;
};

/**
 * A query that is asked anew after a failure counts as failed until there is an answer: what its screen shows in its place
 * stays, and nothing around it moves.
 */
export function steadyFailure(query: Waiting) {
  const isAskedAnew = () => query.isLoading && query.isFetchedAfterMount;
  return {
    get isError(): boolean {
      return query.isError || isAskedAnew();
    },
    get isLoading(): boolean {
      return query.isLoading && !isAskedAnew();
    },
  };
}
