import { Share } from 'react-native';
import type { Sharing } from './share.types';

/** A phone always has a share sheet. */
export function whenCopied(_tell: () => void): void {}

export async function shareText(text: string, { dialogTitle, title, url = '' }: Sharing = {}): Promise<void> {
  // The system takes a text alone.
  const message = [text, url].filter(Boolean).join('\n');
  await Share.share({ message, title }, { dialogTitle });
}
