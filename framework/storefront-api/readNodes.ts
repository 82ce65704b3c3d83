/** The maximum number of ids that the storefront accepts in one request. */
const MOST_IDS = 250;

/** Loads nodes by their ids, in the given order, with as many requests as necessary. */
export async function readNodes<Node>(
  ids: readonly string[],
  read: (portion: string[]) => Promise<{ nodes: readonly Node[] }>,
): Promise<Node[]> {
  const portions = Array.from({ length: Math.ceil(ids.length / MOST_IDS) }, (_, number) =>
    ids.slice(number * MOST_IDS, (number + 1) * MOST_IDS),
  );
  const responses = await Promise.all(portions.map(read));
  return responses.flatMap(({ nodes }) => nodes);
}
