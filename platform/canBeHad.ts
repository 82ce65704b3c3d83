const ANSWER_TIMEOUT_MS = 30_000;

/** Whether a page can be had: its frame doesn't tell, and not every server lets others read its answers. */
export async function canBeHad(address: string): Promise<boolean> {
  const signal = AbortSignal.timeout(ANSWER_TIMEOUT_MS);
  try {
    return (await fetch(address, { signal })).ok;
  } catch {
    return fetch(address, { mode: 'no-cors', signal }).then(
      () => true,
      () => false,
    );
  }
}
