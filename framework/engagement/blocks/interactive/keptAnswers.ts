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

/** A question counts as answered before the service has the answer: nobody may ever hear whether it got there. */
export async function noteQuestion(key: string): Promise<void> {
  const [[, mark] = []] = await multiGet([ANSWERED + key]);
  if (!mark) await multiSet([[ANSWERED + key, 'true']]);
}

export const keepAnswer = (key: string, answer: string): Promise<void> =>
  multiSet([
    [getName(key), answer],
    [ANSWERED + key, 'true'],
  ]);

/** In place of "true": whoever has answered is gone, but the service may not have heard of it yet. */
const GONE = 'gone';

/** Whether the service holds no such answer. A former run of the app may have left some. */
let isTakenBack = false;

const listQuestions = async (): Promise<[key: string, mark: string | null][]> => {
  const marks = (await getAllKeys()).filter((name) => name.startsWith(ANSWERED));
  return (await multiGet(marks)).map(([name, mark]) => [name.slice(ANSWERED.length), mark]);
};

/** For an answer that was still on its way as its shopper went. */
export async function forgetQuestion(key: string): Promise<void> {
  await multiSet([[ANSWERED + key, GONE]]);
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
  await multiSet(keys.map((key) => [ANSWERED + key, GONE]));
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
    const keys = (await listQuestions()).flatMap(([key, mark]) => (mark === GONE ? key : []));
    if (keys.length === 0) return;
    if (await client.setProfileAttributes(keys.map((key) => ({ key, value: '' })))) {
      await multiRemove(keys.map((key) => ANSWERED + key));
    } else {
      isTakenBack = false;
    }
  });
