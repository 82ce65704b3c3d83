import { showToast } from '@/components/ui/showToast/showToast';
import { getSession } from '@/core/session/session';
import { i18n, keys } from '@/i18n/i18n';

/** Tells the shopper if something that they have just asked for is not done. Gives whether it is. */
export async function tellUnlessDone(change: Promise<unknown>): Promise<boolean> {
  const session = getSession();
  const isDone = Boolean(await change);
  // Whoever has signed out meanwhile would take it for the sign-out that failed.
  if (!isDone && !session.isOver) showToast({ type: 'error', text2: i18n.string(keys.errors.unknown) });
  return isDone;
}
