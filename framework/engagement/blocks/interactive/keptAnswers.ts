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

export const keepAnswer = (key: string, answer: string): Promise<void> =>
  multiSet([
    [getName(key), answer],
    [ANSWERED + key, 'true'],
  ]);

/** For when another shopper follows. Gives the keys of the questions that were answered. */
export async function forgetAnswers(): Promise<string[]> {
  const marks = (await getAllKeys()).filter((name) => name.startsWith(ANSWERED));
  const keys = marks.map((mark) => mark.slice(ANSWERED.length));
  await multiRemove([...marks, ...keys.map(getName)]);
  return keys;
}
