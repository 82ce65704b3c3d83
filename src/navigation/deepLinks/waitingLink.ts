import { AsyncStorageKeys } from '@/core/storage/keys';
import { deleteStorageValue, getStorageValue, setStorageValue } from '@/core/storage/storage';
import { toInternalUrl } from './linkParts';

/** The path of the link that opens after the gates. */
let waitingPath: string | undefined;

export function setWaitingLink(path: string): void {
  waitingPath = path;
}

export function consumeWaitingLink(): string | undefined {
  const path = waitingPath;
  waitingPath = undefined;
  return path;
}

/** Stores the waiting link for a restart, which follows if the shopper selects another region at the start gate. */
export async function saveWaitingLink(): Promise<void> {
  if (waitingPath) await setStorageValue(AsyncStorageKeys.WaitingLink, toInternalUrl(waitingPath));
}

/** Returns and deletes the link that was stored before the last restart. */
export async function consumeSavedLink(): Promise<string | undefined> {
  const link = await getStorageValue(AsyncStorageKeys.WaitingLink);
  if (link) await deleteStorageValue(AsyncStorageKeys.WaitingLink);
  return link;
}
