import { isObject } from '@framework/guards/isObject';
import type { FeedPost, Story } from '../records';
import { emit, type Subscription } from './deviceEvents';
import { listRecords } from './listRecords';

type AttributeValue = string | number | boolean | readonly unknown[] | object | null;
export type Attributes = Readonly<Record<string, AttributeValue>>;
/** Fills the places "{{key}}" of the feed's texts. */
export type DynamicData = Readonly<Record<string, string | readonly unknown[] | object>>;

const toDynamic = (value: unknown) => (Array.isArray(value) || isObject(value) ? value : String(value));

/** Adds changes to the values. Returns the same record when nothing changes, so that texts are not rendered again. */
function merge(kept: DynamicData, changes: Readonly<Record<string, unknown>>): DynamicData {
  const merged = { ...kept };
  for (const [key, value] of Object.entries(changes)) {
    if (value === null) delete merged[key];
    else merged[key] = toDynamic(value);
  }
  // Compared as texts: a list of brands may come again as a new list.
  return JSON.stringify(merged) === JSON.stringify(kept) ? kept : merged;
}

/** A value as text, to see whether it has changed. False, an empty list and a missing value all count as the same. */
function toWords(value?: AttributeValue): string {
  if (isObject(value)) return JSON.stringify(value);
  return value === false ? '' : String(value ?? '');
}

/** The story of a post, and those of the cards in it. */
function* findStories(content: unknown): Generator<Story> {
  if (typeof content !== 'object' || content === null) return;
  if ('story' in content && isObject(content.story)) yield content.story;
  for (const part of Object.values(content)) yield* findStories(part);
}

/**
 * The state that all feeds share: the shopper's attributes, the values that fill texts, and the stories seen so far.
 */
export class Service {
  #attributes: Attributes = {};
  #dynamicData: DynamicData = {};
  #userID = '';
  #subscriptions: Subscription[] = [];
  readonly #stories = new Map<string, Story>();
  /** Loads the profile of a shopper who signs in to the feed. */
  loadProfile: (userID: string) => void = () => {};

  registerEventSubscriber(subscription: Subscription): void {
    this.#subscriptions.push(subscription);
  }

  performCleanup(): void {
    for (const subscription of this.#subscriptions) subscription.remove();
    this.#subscriptions = [];
  }

  findKeyedStory(key: string): Story | undefined {
    return this.#stories.get(key);
  }

  /**
   * Keeps the stories in posts by their ids, and a post's own story also by the names that links give it. A later story
   * replaces an earlier one under the same key; all go once the shopper reads another language.
   */
  setKeyedStories(posts: readonly FeedPost[]): void {
    for (const post of posts) {
      for (const story of findStories(post)) this.#stories.set(String(story.id), story);
      const { customids, deeplinkTag, story } = post;
      const names = [deeplinkTag, ...listRecords(customids).map(({ slug }) => slug)];
      if (isObject(story)) for (const name of names) if (name) this.#stories.set(String(name), story);
    }
  }

  get userID(): string {
    return this.#userID;
  }

  set userID(userID: string) {
    this.loadProfile(userID);
    this.#userID = userID;
  }

  get userAttributes(): Attributes {
    return this.#attributes;
  }

  /** Adds attributes. Feeds load again when one of them is new or has changed, and when none is given. */
  set userAttributes(changes: Attributes) {
    const names = Object.keys(changes);
    const hasChanged = names.some((name) => toWords(changes[name]) !== toWords(this.#attributes[name]));
    if (changes.language && changes.language !== this.#attributes.language) this.#stories.clear();
    this.#attributes = { ...this.#attributes, ...changes };
    if (hasChanged || names.length === 0) emit('attributesChanged', { isAsked: false });
    this.localDynamicData = this.#attributes;
  }

  /** Loads all feeds again, for a shopper who asks for it. */
  reload(): void {
    emit('attributesChanged', { isAsked: true });
  }

  /** Adds the attributes that the device has kept, before the first feed loads. */
  restoreAttributes(attributes: Attributes): void {
    this.#attributes = { ...attributes, ...this.#attributes };
    this.localDynamicData = { ...this.#attributes, ...this.#dynamicData };
  }

  get localDynamicData(): DynamicData {
    return this.#dynamicData;
  }

  /** Adds values; null removes one. */
  set localDynamicData(changes: Readonly<Record<string, unknown>>) {
    this.#dynamicData = merge(this.#dynamicData, changes);
    emit('dynamicDataChanged');
  }
}

/** The app's only instance. */
export const TarvikService = new Service();
