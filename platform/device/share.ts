import { copyText } from '@platform/device/clipboard';
import { recordCall } from '@platform/vendors/recordedCalls';
import type { ShareOptions } from './share.types';

let showCopied = () => {};

/** Sets the function that shows the shopper that a link was copied. That happens in browsers without a share sheet. */
export function setOnCopied(show: () => void): void {
  showCopied = show;
}

/** Opens the platform's share sheet with a text. */
export async function shareText(text: string, { dialogTitle, ...options }: ShareOptions = {}): Promise<void> {
  recordCall('share', 'shareText', text, { dialogTitle, ...options });
  if (!navigator.share) {
    await copyText(options.url || text);
    return showCopied();
  }
  try {
    await navigator.share({ text, ...options });
  } catch (error) {
    // Closing the sheet is not a failure.
    if (!(error instanceof DOMException && error.name === 'AbortError')) throw error;
  }
}
