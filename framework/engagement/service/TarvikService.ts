import { isObject } from '@framework/guards/isObject';
import type { FeedPost, Story } from '../records';
import { emit } from './eventBus';
import { filterObjects } from './filterObjects';

type AttributeValue = string | number | boolean | readonly unknown[] | object | null;
export type Attributes = Readonly<Record<string, AttributeValue>>;
/** The values for placeholders like "{{key}}" in the feed's text. */
export type PlaceholderValues = Readonly<Record<string, string | readonly unknown[] | object>>;

const toPlaceholderValue = (value: unknown) =>
  Array.isArray(value) || isObject(value) ? value : String(value);

/** Merges changes into the values. Returns the same object if nothing changes, so that text is not rendered again. */
function merge(stored: PlaceholderValues, changes: Readonly<Record<string, unknown>>): PlaceholderValues {
  const merged = { ...stored };
  for (const [key, value] of Object.entries(changes)) {
    if (value === null) delete merged[key];
    else merged[key] = toPlaceholderValue(value);
  }
  // Compared as JSON: a list of brands may be a new array with the same entries.
  return JSON.stringify(merged) === JSON.stringify(stored) ? stored : merged;
}

/** Converts a value to a string, to detect changes. False, an empty list, and a missing value all count as equal. */
function toComparable(value?: AttributeValue): string {
  if (isObject(value)) return JSON.stringify(value);
  return value === false ? '' : String(value ?? '');
}

/** Returns the story of a post, and those of the cards in it. */
function* findStories(content: unknown): Generator<Story> {
  if (typeof content !== 'object' || content === null) return;
  if ('story' in content && isObject(content.story)) yield content.story;
  for (const part of Object.values(content)) yield* findStories(part);
}

/**
 * The state shared by all feeds: the shopper's attributes, the values of placeholders, and the stories loaded so far.
 */
export class FeedService {
  #attributes: Attributes = {};
  #dynamicData: PlaceholderValues = {};
  readonly #stories = new Map<string, Story>();

  /** Returns a cached story by its id or custom id. */
  findKeyedStory(key: string): Story | undefined {
    return this.#stories.get(key);
  }

  /**
   * Caches the stories of posts by their ids, and a post's own story also by its custom ids. A later story replaces an
   * earlier one with the same key. All are removed when the shopper switches languages.
   */
  setKeyedStories(posts: readonly FeedPost[]): void {
    for (const post of posts) {
      for (const story of findStories(post)) this.#stories.set(String(story.id), story);
      const { customids, deeplinkTag, story } = post;
      const customKeys = [deeplinkTag, ...filterObjects(customids).map(({ slug }) => slug)];
      if (isObject(story)) for (const key of customKeys) if (key) this.#stories.set(String(key), story);
    }
  }

  get userAttributes(): Attributes {
    return this.#attributes;
  }

  /** Feeds reload if one of the attributes is new or has changed. */
  addAttributes(changes: Attributes): void {
    const hasChanged = Object.keys(changes).some(
      (name) => toComparable(changes[name]) !== toComparable(this.#attributes[name]),
    );
    if (changes.language && changes.language !== this.#attributes.language) this.#stories.clear();
    this.#attributes = { ...this.#attributes, ...changes };
    if (hasChanged) emit('attributesChanged', { isUserInitiated: false });
    this.addDynamicData(this.#attributes);
  }

  /** Reloads all feeds. While their service is busy, only the shopper's own requests are sent. */
  reload({ isUserInitiated }: { isUserInitiated: boolean }): void {
    emit('attributesChanged', { isUserInitiated });
  }

  /** Adds the attributes stored on the device, before the first feed loads. */
  restoreAttributes(attributes: Attributes): void {
    this.#attributes = { ...attributes, ...this.#attributes };
    this.addDynamicData({ ...this.#attributes, ...this.#dynamicData });
  }

  /** The values for placeholders like "{{key}}" in posts. */
  get dynamicData(): PlaceholderValues {
    return this.#dynamicData;
  }

  /** Adds values; null removes one. */
  addDynamicData(changes: Readonly<Record<string, unknown>>): void {
    this.#dynamicData = merge(this.#dynamicData, changes);
    emit('dynamicDataChanged');
  }
}

/** The app's only instance. */
export const TarvikService = new FeedService();
