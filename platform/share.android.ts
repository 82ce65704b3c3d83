import { Share } from 'react-native';
import type { Sharing } from './share.types';

export async function shareText(text: string, { dialogTitle, title, url = '' }: Sharing = {}): Promise<void> {
  // The system takes a text alone.
  const message = [text, url].filter(Boolean).join('\n');
  await Share.share({ message, title }, { dialogTitle });
}

/** A phone always has a share sheet. */
export function onLinkCopied(_tell: () => void): void {}
