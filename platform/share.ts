import { record } from './recorded';

/** Opens the platform's share sheet with a text. */
export async function shareText(message: string): Promise<void> {
  record('share', 'shareText', message);
  try {
    await navigator.share?.({ text: message });
  } catch (error) {
    // Whoever closes the sheet has changed their mind; on a phone that is no failure.
    if (!(error instanceof DOMException && error.name === 'AbortError')) throw error;
  }
}
