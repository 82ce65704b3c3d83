import { emit } from '@framework/engagement/service/deviceEvents';
import type { EngagementService } from '@framework/engagement/service/EngagementService';
import { runExclusive } from '@framework/storage/runExclusive';
import { getAllKeys, multiGet, multiRemove, multiSet } from '@platform/storage/storage';

/** The shopper's answers, as the device keeps them: each under the key that editors gave its question. */

let appKeys: readonly string[] = [];

/** Sets the names that the app keeps its own things under, also with more behind a hyphen. */
export function registerAppKeys(keys: readonly string[]): void {
  appKeys = keys;
}

/** The keys that the framework keeps its own things under. */
const FRAMEWORK_KEYS =
  /^(\/|http|answered\/|cachedImages\/|DismissibleBanner_|ENGAGEMENT_PROFILE_ID_|integration\/|LAST_ENGAGEMENT_FETCH$|storefrontCartId\/)/;

/**
 * The prefix of the marks for answered questions. An answer itself lies under a plain key, which does not show that it
 * is one.
 */
const ANSWERED = 'answered/';

/**
 * The name that an answer is kept under. A question whose key the app or the framework uses gets another name, so that
 * it can neither read nor overwrite their data.
 */
function getName(key: string): string {
  const isTaken = FRAMEWORK_KEYS.test(key) || appKeys.some((name) => `${key}-`.startsWith(`${name}-`));
  return isTaken ? `interactiveAnswer/${key}` : key;
}

/** The shopper's answer to a question, or an empty text. */
export const readAnswer = async (key: string): Promise<string> =>
  (await multiGet([getName(key)]))[0]?.[1] ?? '';

const GIVEN = 'true';
/** The mark of an answer whose shopper has left. The service may still hold it. */
const GONE = 'gone';

/** Marks that a full device can't keep. */
const unkept = new Map<string, string>();

async function mark(keys: readonly string[], as: string): Promise<void> {
  try {
    await multiSet(keys.map((key) => [ANSWERED + key, as]));
    for (const key of keys) unkept.delete(key);
  } catch {
    for (const key of keys) unkept.set(key, as);
  }
}

/** Marks a question as answered before its answer is sent, since the service's reply may never arrive. */
export async function noteQuestion(key: string): Promise<void> {
  if (!new Map(await listQuestions()).has(key)) await mark([key], GIVEN);
}

export async function storeAnswer(key: string, answer: string): Promise<void> {
  await mark([key], GIVEN);
  await multiSet([[getName(key), answer]]);
}

/**
 * True once the service has forgotten the answers of previous shoppers. False at the start, since an earlier run may
 * have left some.
 */
let isTakenBack = false;

async function listQuestions(): Promise<[key: string, mark: string | null][]> {
  const names = (await getAllKeys()).filter((name) => name.startsWith(ANSWERED));
  const kept = (await multiGet(names)).map(([name, as]) => [name.slice(ANSWERED.length), as] as const);
  return [...new Map([...kept, ...unkept])];
}

/** Marks an answer whose shopper left while it was being sent. */
export async function forgetQuestion(key: string): Promise<void> {
  await mark([key], GONE);
  isTakenBack = false;
}

/** Likes are kept as the texts "true" and "false". */
const toAttribute = (answer: string | null = null) =>
  answer === 'true' || answer === 'false' ? answer === 'true' : answer;

/**
 * The attributes that the answers on this device give the shopper. Those from a previous shopper's answers are null.
 */
export async function readAnswers(): Promise<Record<string, string | boolean | null>> {
  const keys = (await listQuestions()).map(([key]) => key);
  const answers = await multiGet(keys.map(getName));
  return Object.fromEntries(keys.map((key, place) => [key, toAttribute(answers[place]?.[1])]));
}

/**
 * Removes the shopper's answers from the device when another shopper follows. Returns the keys of the answered
 * questions.
 */
export async function removeAnswers(): Promise<string[]> {
  const keys = (await listQuestions()).map(([key]) => key);
  await mark(keys, GONE);
  isTakenBack = false;
  await multiRemove(keys.map(getName));
  for (const question of keys) emit('answerChanged', { answer: '', question });
  return keys;
}

/** Has the service forget the answers of previous shoppers. Returns false if that failed; the next call tries again. */
export const retractAnswers = (client: Pick<EngagementService, 'setProfileAttributes'>): Promise<boolean> =>
  runExclusive('answers taken back', async () => {
    if (isTakenBack) return true;
    isTakenBack = true;
    const keys = (await listQuestions()).flatMap(([key, as]) => (as === GONE ? key : []));
    if (keys.length === 0) return true;
    if (await client.setProfileAttributes(keys.map((key) => ({ key, value: '' })))) {
      for (const key of keys) unkept.delete(key);
      await multiRemove(keys.map((key) => ANSWERED + key));
    } else {
      isTakenBack = false;
    }
    return isTakenBack;
  });
