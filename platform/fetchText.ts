const ANSWER_TIMEOUT_MS = 30_000;

/** For what can't wait until the HTTP client has loaded. It ends as that one's requests do, also amid an answer. */
export async function fetchText(address: string, options?: RequestInit): Promise<string> {
  const end = new AbortController();
  const timer = setTimeout(() => end.abort(), ANSWER_TIMEOUT_MS);
  try {
    const response = await fetch(address, { ...options, signal: end.signal });
    if (!response.ok) throw new Error(`${address} answered ${response.status}`);
    return await response.text();
  } finally {
    clearTimeout(timer);
  }
}
