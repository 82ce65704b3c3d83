/** Waits until all promises have settled. Then rejects with the first failure, if there is one. */
export async function awaitAll(promises: readonly Promise<unknown>[]): Promise<void> {
  await Promise.allSettled(promises);
  await Promise.all(promises);
}
