import { emit } from '@framework/engagement/service/deviceEvents';
import type { EngagementService } from '@framework/engagement/service/EngagementService';
import { runExclusive } from '@framework/storage/runExclusive';
import { getAllKeys, multiGet, multiRemove, multiSet } from '@platform/storage/storage';

/* The shopper's answers, stored on the device under the keys that editors assigned to the questions. */

let appKeys: readonly string[] = [];

/** Sets the storage keys used by the app. They also reserve all keys that continue them after a hyphen. */
export function registerAppKeys(keys: readonly string[]): void {
  appKeys = keys;
}

/** The storage keys used by the framework. */
const FRAMEWORK_KEYS =
  /^(\/|http|answered\/|cachedImages\/|DismissibleBanner_|ENGAGEMENT_PROFILE_ID_|integration\/|LAST_ENGAGEMENT_FETCH$|storefrontCartId\/)/;

/**
 * The prefix of the marks for answered questions. The answers themselves are stored under plain keys, which can't be
 * recognized.
 */
const ANSWERED = 'answered/';

/**
 * Returns the storage key of an answer. Keys used by the app or the framework get a prefix, so that a question can
 * neither read nor overwrite their data.
 */
function getName(key: string): string {
  const isTaken = FRAMEWORK_KEYS.test(key) || appKeys.some((name) => `${key}-`.startsWith(`${name}-`));
  return isTaken ? `interactiveAnswer/${key}` : key;
}

/** Returns the shopper's answer to a question, or an empty string. */
export const readAnswer = async (key: string): Promise<string> =>
  (await multiGet([getName(key)]))[0]?.[1] ?? '';

const GIVEN = 'true';
/** Marks an answer whose shopper has left. The service may still have it. */
const GONE = 'gone';

/** Marks that could not be stored because the device is full. */
const unsaved = new Map<string, string>();

async function mark(keys: readonly string[], as: string): Promise<void> {
  try {
    await multiSet(keys.map((key) => [ANSWERED + key, as]));
    for (const key of keys) unsaved.delete(key);
  } catch {
    for (const key of keys) unsaved.set(key, as);
  }
}

/** Marks a question as answered before the answer is sent, because the response may never arrive. */
export async function markQuestion(key: string): Promise<void> {
  if (!new Map(await listQuestions()).has(key)) await mark([key], GIVEN);
}

export async function storeAnswer(key: string, answer: string): Promise<void> {
  await mark([key], GIVEN);
  await multiSet([[getName(key), answer]]);
}

/**
 * True once the service has deleted the answers of previous shoppers. Initially false, because an earlier run may have
 * left some.
 */
let isTakenBack = false;

async function listQuestions(): Promise<[key: string, mark: string | null][]> {
  const names = (await getAllKeys()).filter((name) => name.startsWith(ANSWERED));
  const stored = (await multiGet(names)).map(([name, as]) => [name.slice(ANSWERED.length), as] as const);
  return [...new Map([...stored, ...unsaved])];
}

/** Marks an answer whose shopper left while it was being sent. */
export async function forgetQuestion(key: string): Promise<void> {
  await mark([key], GONE);
  isTakenBack = false;
}

/** Likes are stored as "true" and "false". */
const toAttribute = (answer: string | null = null) =>
  answer === 'true' || answer === 'false' ? answer === 'true' : answer;

/** Returns the shopper's attributes from the answers on this device. Answers of a previous shopper result in null. */
export async function readAnswers(): Promise<Record<string, string | boolean | null>> {
  const keys = (await listQuestions()).map(([key]) => key);
  const answers = await multiGet(keys.map(getName));
  return Object.fromEntries(keys.map((key, index) => [key, toAttribute(answers[index]?.[1])]));
}

/** Removes the answers from the device when another shopper follows. Returns the keys of the answered questions. */
export async function removeAnswers(): Promise<string[]> {
  const keys = (await listQuestions()).map(([key]) => key);
  await mark(keys, GONE);
  isTakenBack = false;
  await multiRemove(keys.map(getName));
  for (const question of keys) emit('answerChanged', { answer: '', question });
  return keys;
}

/** Deletes the answers of previous shoppers from the service. Returns false on failure; the next call tries again. */
export const retractAnswers = (client: Pick<EngagementService, 'setProfileAttributes'>): Promise<boolean> =>
  runExclusive('answers taken back', async () => {
    if (isTakenBack) return true;
    isTakenBack = true;
    const keys = (await listQuestions()).flatMap(([key, as]) => (as === GONE ? key : []));
    if (keys.length === 0) return true;
    if (await client.setProfileAttributes(keys.map((key) => ({ key, value: '' })))) {
      for (const key of keys) unsaved.delete(key);
      await multiRemove(keys.map((key) => ANSWERED + key));
    } else {
      isTakenBack = false;
    }
    return isTakenBack;
  });
