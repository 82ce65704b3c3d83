import { perSession } from '@/core/session/session';

/** How to bring in a customer who is signed in, but whose record could not be had yet. */
const getMissing = perSession<{ bringIn?: () => Promise<unknown> }>(() => ({}));

export function rememberMissing(bringIn: () => Promise<unknown>): void {
  getMissing().bringIn = bringIn;
}

/** Tries again, if there is anybody to bring in. */
export async function bringInMissing(): Promise<void> {
  const missing = getMissing();
  const { bringIn } = missing;
  missing.bringIn = undefined;
  await bringIn?.();
}
