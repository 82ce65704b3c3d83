import { emit } from '@framework/engagement/service/deviceEvents';
import type { EngagementService } from '@framework/engagement/service/EngagementService';
import { runExclusive } from '@framework/storage/runExclusive';
import { getAllKeys, multiGet, multiRemove, multiSet } from '@platform/storage';

/** The shopper's answers, as the device keeps them: each under the key that editors gave its question. */

let appKeys: readonly string[] = [];

/** Names that the app keeps its own things under, also with more behind a hyphen. */
export function registerAppKeys(keys: readonly string[]): void {
  appKeys = keys;
}

/** What the framework itself keeps. */
const FRAMEWORK_KEYS =
  /^(\/|http|answered\/|cachedImages\/|DismissibleBanner_|ENGAGEMENT_PROFILE_ID_|integration\/|LAST_ENGAGEMENT_FETCH$|storefrontCartId\/)/;

/** Stands before the key of each question that has an answer: the name of that alone could be anybody's. */
const ANSWERED = 'answered/';

/** No question can read or write anything but answers. */
function getName(key: string): string {
  const isTaken = FRAMEWORK_KEYS.test(key) || appKeys.some((name) => `${key}-`.startsWith(`${name}-`));
  return isTaken ? `interactiveAnswer/${key}` : key;
}

/** An empty text while there is none. */
export const readAnswer = async (key: string): Promise<string> =>
  (await multiGet([getName(key)]))[0]?.[1] ?? '';

const GIVEN = 'true';
/** Whoever has answered is gone, but the service may not have heard of it yet. */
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

/** A question counts as answered before the service has the answer: nobody may ever hear whether it got there. */
export async function noteQuestion(key: string): Promise<void> {
  if (!new Map(await listQuestions()).has(key)) await mark([key], GIVEN);
}

export async function keepAnswer(key: string, answer: string): Promise<void> {
  await mark([key], GIVEN);
  await multiSet([[getName(key), answer]]);
}

/** Whether the service holds no such answer. A former run of the app may have left some. */
let isTakenBack = false;

async function listQuestions(): Promise<[key: string, mark: string | null][]> {
  const names = (await getAllKeys()).filter((name) => name.startsWith(ANSWERED));
  const kept = (await multiGet(names)).map(([name, as]) => [name.slice(ANSWERED.length), as] as const);
  return [...new Map([...kept, ...unkept])];
}

/** For an answer that was still on its way as its shopper went. */
export async function forgetQuestion(key: string): Promise<void> {
  await mark([key], GONE);
  isTakenBack = false;
}

/** A like is kept as a word, too. */
const toAttribute = (answer: string | null = null) =>
  answer === 'true' || answer === 'false' ? answer === 'true' : answer;

/** The shopper's attributes by the answers on this device: null where whoever gave one is gone. */
export async function readAnswers(): Promise<Record<string, string | boolean | null>> {
  const keys = (await listQuestions()).map(([key]) => key);
  const answers = await multiGet(keys.map(getName));
  return Object.fromEntries(keys.map((key, place) => [key, toAttribute(answers[place]?.[1])]));
}

/** For when another shopper follows. Gives the keys of the questions that were answered. */
export async function forgetAnswers(): Promise<string[]> {
  const keys = (await listQuestions()).map(([key]) => key);
  await mark(keys, GONE);
  isTakenBack = false;
  await multiRemove(keys.map(getName));
  for (const question of keys) emit('answerChanged', { answer: '', question });
  return keys;
}

/** Has the service forget them, too. What it could not be told is told the next time. */
export const takeBackAnswers = (client: Pick<EngagementService, 'setProfileAttributes'>): Promise<void> =>
  runExclusive('answers taken back', async () => {
    if (isTakenBack) return;
    isTakenBack = true;
    const keys = (await listQuestions()).flatMap(([key, as]) => (as === GONE ? key : []));
    if (keys.length === 0) return;
    if (await client.setProfileAttributes(keys.map((key) => ({ key, value: '' })))) {
      for (const key of keys) unkept.delete(key);
      await multiRemove(keys.map((key) => ANSWERED + key));
    } else {
      isTakenBack = false;
    }
  });
