type Waiting = {
  readonly isError: boolean;
  readonly isFetchedAfterMount: boolean;
  readonly isLoading: boolean;
};

/**
 * Keeps a failed query marked as failed while it is fetched again, so that the notice of the failure stays and the
 * screen doesn't jump.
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
