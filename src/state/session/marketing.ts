/** Starts the marketing service's SDK. There is none yet, so nothing is sent. */
export async function initKlaviyo(): Promise<void> {}
