/** The maximum number of ids that the storefront accepts in one request. */
const MAX_IDS = 250;

/** Loads nodes by their ids, in the given order, with as many requests as necessary. */
export async function fetchNodes<Node>(
  ids: readonly string[],
  fetchBatch: (batch: string[]) => Promise<{ nodes: readonly Node[] }>,
): Promise<Node[]> {
  const batches = Array.from({ length: Math.ceil(ids.length / MAX_IDS) }, (_, index) =>
    ids.slice(index * MAX_IDS, (index + 1) * MAX_IDS),
  );
  const responses = await Promise.all(batches.map(fetchBatch));
  return responses.flatMap(({ nodes }) => nodes);
}
