import { copyText } from './clipboard';
import { record } from './recorded';
import type { Sharing } from './share.types';

let tellCopied = () => {};

/** Where there is no share sheet the link is copied, and the app says so. */
export function whenCopied(tell: () => void): void {
  tellCopied = tell;
}

/** Opens the platform's share sheet with a text. */
export async function shareText(text: string, { dialogTitle, ...sharing }: Sharing = {}): Promise<void> {
  record('share', 'shareText', text, { dialogTitle, ...sharing });
  if (!navigator.share) {
    await copyText(sharing.url || text);
    return tellCopied();
  }
  try {
    await navigator.share({ text, ...sharing });
  } catch (error) {
    // Whoever closes the sheet has changed their mind; on a phone that is no failure.
    if (!(error instanceof DOMException && error.name === 'AbortError')) throw error;
  }
}
