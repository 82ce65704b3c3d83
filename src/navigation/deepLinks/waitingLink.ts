import { AsyncStorageKeys } from '@/core/storage/keys';
import { deleteStorageValue, getStorageValue, setStorageValue } from '@/core/storage/storage';

/** The link that opens after the gates. */
let waitingLink: string | undefined;

export function setWaitingLink(link: string): void {
  waitingLink = link;
}

export function consumeWaitingLink(): string | undefined {
  const link = waitingLink;
  waitingLink = undefined;
  return link;
}

/** Stores the waiting link for a restart, which follows if the shopper selects another region at the start gate. */
export async function saveWaitingLink(): Promise<void> {
  if (waitingLink) await setStorageValue(AsyncStorageKeys.WaitingLink, waitingLink);
}

/** Returns and deletes the link that was stored before the last restart. */
export async function consumeSavedLink(): Promise<string | undefined> {
  const link = await getStorageValue(AsyncStorageKeys.WaitingLink);
  if (link) await deleteStorageValue(AsyncStorageKeys.WaitingLink);
  return link;
}
