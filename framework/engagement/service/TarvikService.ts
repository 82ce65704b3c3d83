import { isObject } from '@framework/guards/isObject';
import type { FeedPost, Story } from '../records';
import { transformStoryData } from './blockIds';
import { emit, type Subscription } from './deviceEvents';
import { listRecords } from './listRecords';

type AttributeValue = string | number | boolean | readonly unknown[] | object | null;
export type Attributes = Readonly<Record<string, AttributeValue>>;
/** Fills the places "{{key}}" of the feed's texts. */
export type DynamicData = Readonly<Record<string, string | readonly unknown[] | object>>;

const toDynamic = (value: unknown) => (Array.isArray(value) || isObject(value) ? value : String(value));

/** Gives the same record when nothing in it changes: texts are then not drawn again. */
function merge(kept: DynamicData, changes: Readonly<Record<string, unknown>>): DynamicData {
  const merged = { ...kept };
  for (const [key, value] of Object.entries(changes)) {
    if (value === null) delete merged[key];
    else merged[key] = toDynamic(value);
  }
  const names = Object.keys(merged);
  const isSame = names.length === Object.keys(kept).length && names.every((key) => merged[key] === kept[key]);
  return isSame ? kept : merged;
}

/** A value as the service reads it. One that says nothing is no news where nothing was known. */
function toWords(value?: AttributeValue): string {
  if (isObject(value)) return JSON.stringify(value);
  return value === false ? '' : String(value ?? '');
}

/** The keys under which a post's story is found: its id, and the names that links give it. */
function* keyStory(post: FeedPost): Generator<[key: string, story: Story]> {
  const { customids, deeplinkTag, id, name, story } = post;
  if (!story) return;
  const named = { ...story, id, name };
  yield [id, { ...transformStoryData(post), id, name }];
  if (deeplinkTag) yield [deeplinkTag, named];
  for (const { slug } of listRecords(customids)) yield [slug, named];
}

/** What all feeds share: who the shopper is to them, what their texts are filled with, and the stories seen so far. */
export class Service {
  #attributes: Attributes = {};
  #dynamicData: DynamicData = {};
  #userID = '';
  #subscriptions: Subscription[] = [];
  readonly #stories = new Map<string, Story>();
  /** Of whoever signs in to the feed. */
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

  /** A later post takes the place of an earlier one under the same key; no key is ever given up. */
  setKeyedStories(posts: readonly FeedPost[]): void {
    for (const post of posts) {
      for (const [key, story] of keyStory(post)) this.#stories.set(String(key), story);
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

  /** Adds to them. Feeds load anew for what they did not know, and when nothing was given. */
  set userAttributes(changes: Attributes) {
    const names = Object.keys(changes);
    const isNews = names.some((name) => toWords(changes[name]) !== toWords(this.#attributes[name]));
    this.#attributes = { ...this.#attributes, ...changes };
    if (isNews || names.length === 0) emit('attributesChanged');
    this.localDynamicData = this.#attributes;
  }

  /** Adds what the device remembers of the shopper, for the first feed to know. */
  recall(attributes: Attributes): void {
    this.#attributes = { ...attributes, ...this.#attributes };
  }

  get localDynamicData(): DynamicData {
    return this.#dynamicData;
  }

  /** Adds to it; null takes a value away. */
  set localDynamicData(changes: Readonly<Record<string, unknown>>) {
    this.#dynamicData = merge(this.#dynamicData, changes);
    emit('dynamicDataChanged');
  }
}

/** The app's only one. */
export const TarvikService = new Service();
