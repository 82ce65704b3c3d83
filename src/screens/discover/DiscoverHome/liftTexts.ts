import type { FeedPost } from '@framework/engagement/records';
import { toNumber } from '@framework/engagement/render/insets';
import { isObject } from '@framework/guards/isObject';

/** Where a page says how far from its bottom edge the text on its picture stands. */
const DISTANCE = [
  'bottomContainer',
  'private_blocks',
  '0',
  'textOverlay',
  'options',
  'verticalDistanceFromEdge',
];

/** A copy with a larger number at the end of the path; without a number there, all is as it was. */
function raise(value: unknown, [name, ...path]: readonly string[], by: number): unknown {
  if (name === undefined) return typeof value === 'number' ? value + by : value;
  if (Array.isArray(value)) {
    return value.map((entry, place) => (String(place) === name ? raise(entry, path, by) : entry));
  }
  return isObject(value) && name in value ? { ...value, [name]: raise(value[name], path, by) } : value;
}

/** The strip that stops a page's film, and lets it go on, lies along the bottom edge unless its editors move it. */
function raiseStrip(containers: unknown, by: number): unknown {
  if (!isObject(containers) || !isObject(containers.backgroundContainer)) return containers;
  const { backgroundContainer } = containers;
  const strip = { bottom: 0, ...(backgroundContainer.progressBarContainerStyle ?? {}) };
  const progressBarContainerStyle = { ...strip, bottom: toNumber(strip.bottom) + by };
  return { ...containers, backgroundContainer: { ...backgroundContainer, progressBarContainerStyle } };
}

/** The tab bar lies over the pages: their texts, and the strips of their films, stand clear of it. */
export const liftTexts = (posts: readonly FeedPost[], by: number): FeedPost[] =>
  posts.map((post) =>
    post.private_type === 'StackableCard' && post.containers
      ? { ...post, containers: raiseStrip(raise(post.containers, DISTANCE, by), by) }
      : post,
  );
