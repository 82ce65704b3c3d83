/** Waits until all promises have settled. Then rejects with the first failure, if there is one. */
export async function awaitAll(works: readonly Promise<unknown>[]): Promise<void> {
  await Promise.allSettled(works);
  await Promise.all(works);
}
