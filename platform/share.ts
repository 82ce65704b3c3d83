import { record } from './recorded';
import type { Sharing } from './share.types';

/** Opens the platform's share sheet with a text. */
export async function shareText(text: string, { dialogTitle, ...sharing }: Sharing = {}): Promise<void> {
  record('share', 'shareText', text, { dialogTitle, ...sharing });
  try {
    await navigator.share?.({ text, ...sharing });
  } catch (error) {
    // Whoever closes the sheet has changed their mind; on a phone that is no failure.
    if (!(error instanceof DOMException && error.name === 'AbortError')) throw error;
  }
}
