/** Waits until all works have ended, also if some of them fail. Then it fails like the first of these. */
export async function awaitAll(works: readonly Promise<unknown>[]): Promise<void> {
  await Promise.allSettled(works);
  await Promise.all(works);
}
