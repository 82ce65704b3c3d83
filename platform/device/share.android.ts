import { Share } from 'react-native';
import type { Sharing } from './share.types';

/** Does nothing, since a phone always has a share sheet. */
export function whenCopied(_tell: () => void): void {}

export async function shareText(text: string, { dialogTitle, title, url = '' }: Sharing = {}): Promise<void> {
  // Android's share sheet takes only a text, so the URL is added to it.
  const message = [text, url].filter(Boolean).join('\n');
  await Share.share({ message, title }, { dialogTitle });
}
