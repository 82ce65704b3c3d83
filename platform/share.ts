import { record } from './recorded';

/** Opens the platform's share sheet with a text. */
export async function shareText(message: string): Promise<void> {
  record('share', 'shareText', message);
  await navigator.share?.({ text: message });
}
