import { feedHandlers } from '@framework/engagement/feedHandlers';
import type { EngagementService } from '@framework/engagement/service/EngagementService';
import { emit } from '@framework/engagement/service/eventBus';
import { runExclusive } from '@framework/storage/runExclusive';
import { getAllKeys, multiGet, multiRemove, multiSet } from '@platform/storage/storage';

/* The shopper's answers, stored on the device under the keys that editors assigned to the questions. */

/** The storage keys used by the framework. */
const FRAMEWORK_KEYS =
  /^(\/|http|answered\/|cachedImages\/|DismissibleBanner_|ENGAGEMENT_PROFILE_ID_|integration\/|LAST_ENGAGEMENT_FETCH$|storefrontCartId\/)/;

/**
 * The prefix of the keys that mark answered questions. The answers themselves are stored under the editors' keys, which
 * can't be distinguished from others.
 */
const MARK_PREFIX = 'answered/';

/**
 * Returns the storage key of an answer. Keys used by the app or the framework get a prefix, so that a question can
 * neither read nor overwrite their data.
 */
function getStorageKey(key: string): string {
  const isReserved =
    FRAMEWORK_KEYS.test(key) || feedHandlers.storageKeys.some((name) => `${key}-`.startsWith(`${name}-`));
  return isReserved ? `interactiveAnswer/${key}` : key;
}

/** Returns the shopper's answer to a question, or an empty string. */
export const readAnswer = async (key: string): Promise<string> =>
  (await multiGet([getStorageKey(key)]))[0]?.[1] ?? '';

const ANSWERED = 'true';
/** Marks an answer of a previous shopper, which the service may still have. */
const OUTDATED = 'gone';

/** Marks that could not be stored because the device is full. */
const unsavedMarks = new Map<string, string>();

async function mark(keys: readonly string[], status: string): Promise<void> {
  try {
    await multiSet(keys.map((key) => [MARK_PREFIX + key, status]));
    for (const key of keys) unsavedMarks.delete(key);
  } catch {
    for (const key of keys) unsavedMarks.set(key, status);
  }
}

/** Marks a question as answered before the answer is sent, because the response may never arrive. */
export async function markAnswered(key: string): Promise<void> {
  if (!new Map(await readMarks()).has(key)) await mark([key], ANSWERED);
}

export async function storeAnswer(key: string, answer: string): Promise<void> {
  await mark([key], ANSWERED);
  await multiSet([[getStorageKey(key), answer]]);
}

/**
 * True once the service has deleted the answers of previous shoppers. Initially false, because an earlier run may have
 * left some.
 */
let areOldAnswersDeleted = false;

async function readMarks(): Promise<[key: string, mark: string | null][]> {
  const markKeys = (await getAllKeys()).filter((name) => name.startsWith(MARK_PREFIX));
  const stored = (await multiGet(markKeys)).map(
    ([name, status]) => [name.slice(MARK_PREFIX.length), status] as const,
  );
  return [...new Map([...stored, ...unsavedMarks])];
}

/** Marks an answer whose shopper left while it was being sent. */
export async function markOutdated(key: string): Promise<void> {
  await mark([key], OUTDATED);
  areOldAnswersDeleted = false;
}

/** Likes are stored as "true" and "false". */
const toAttribute = (answer: string | null = null) =>
  answer === 'true' || answer === 'false' ? answer === 'true' : answer;

/** Returns the answers on this device as attributes of the shopper. Those of a previous shopper are null. */
export async function readAnswers(): Promise<Record<string, string | boolean | null>> {
  const keys = (await readMarks()).map(([key]) => key);
  const answers = await multiGet(keys.map(getStorageKey));
  return Object.fromEntries(keys.map((key, index) => [key, toAttribute(answers[index]?.[1])]));
}

/** Removes the answers from the device when the shopper changes. Returns the keys of the answered questions. */
export async function removeAnswers(): Promise<string[]> {
  const keys = (await readMarks()).map(([key]) => key);
  await mark(keys, OUTDATED);
  areOldAnswersDeleted = false;
  await multiRemove(keys.map(getStorageKey));
  for (const question of keys) emit('answerChanged', { answer: '', question });
  return keys;
}

/** Deletes the answers of previous shoppers from the service. Returns false on failure; the next call tries again. */
export const deleteOldAnswers = (client: Pick<EngagementService, 'setProfileAttributes'>): Promise<boolean> =>
  runExclusive('deleteOldAnswers', async () => {
    if (areOldAnswersDeleted) return true;
    areOldAnswersDeleted = true;
    const keys = (await readMarks()).flatMap(([key, status]) => (status === OUTDATED ? key : []));
    if (keys.length === 0) return true;
    if (await client.setProfileAttributes(keys.map((key) => ({ key, value: '' })))) {
      for (const key of keys) unsavedMarks.delete(key);
      await multiRemove(keys.map((key) => MARK_PREFIX + key));
    } else {
      areOldAnswersDeleted = false;
    }
    return areOldAnswersDeleted;
  });
