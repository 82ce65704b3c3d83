import { Share } from 'react-native';
import type { ShareOptions } from './share.types';

/** Never calls back: only browsers without a share sheet copy the text instead. */
export function setOnCopied(_show: () => void): void {}

export async function shareText(
  text: string,
  { dialogTitle, title, url = '' }: ShareOptions = {},
): Promise<void> {
  // Android's share sheet takes only a text, so the URL is appended to it.
  const message = [text, url].filter(Boolean).join('\n');
  await Share.share({ message, title }, { dialogTitle });
}
