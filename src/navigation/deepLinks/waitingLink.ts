import { AsyncStorageKeys } from '@/core/storage/keys';
import { deleteStorageValue, getStorageValue, setStorageValue } from '@/core/storage/storage';

/** The link that is opened after the gates. */
let waiting: string | undefined;

export function setWaitingLink(link?: string): void {
  waiting = link;
}

export function takeWaitingLink(): string | undefined {
  const link = waiting;
  waiting = undefined;
  return link;
}

/** Stores the waiting link over a restart: at the start gate, a newcomer may select another region. */
export async function saveWaitingLink(): Promise<void> {
  if (waiting) await setStorageValue(AsyncStorageKeys.WaitingLink, waiting);
}

/** Returns the link that was stored over the last restart, once. */
export async function takeSavedLink(): Promise<string | undefined> {
  const link = await getStorageValue(AsyncStorageKeys.WaitingLink);
  if (link) await deleteStorageValue(AsyncStorageKeys.WaitingLink);
  return link;
}
