import type { FeedPost } from '@framework/engagement/records';
import { toNumber } from '@framework/engagement/render/insets';
import { isObject } from '@framework/guards/isObject';

/** The path, within a page, to the distance between its bottom edge and the text on its picture. */
const DISTANCE = [
  'bottomContainer',
  'private_blocks',
  '0',
  'textOverlay',
  'options',
  'verticalDistanceFromEdge',
];

/** A copy with a larger number at the end of the path. Without a number there, the value stays as it is. */
function raise(value: unknown, [name, ...path]: readonly string[], by: number): unknown {
  if (name === undefined) return typeof value === 'number' ? value + by : value;
  if (Array.isArray(value)) {
    return value.map((entry, place) => (String(place) === name ? raise(entry, path, by) : entry));
  }
  return isObject(value) && name in value ? { ...value, [name]: raise(value[name], path, by) } : value;
}

/** Raises the strip that pauses a page's film. It lies along the bottom edge unless the editors have moved it. */
function raiseStrip(containers: unknown, by: number): unknown {
  if (!isObject(containers) || !isObject(containers.backgroundContainer)) return containers;
  const { backgroundContainer } = containers;
  const strip = { bottom: 0, ...(backgroundContainer.progressBarContainerStyle ?? {}) };
  const progressBarContainerStyle = { ...strip, bottom: toNumber(strip.bottom) + by };
  return { ...containers, backgroundContainer: { ...backgroundContainer, progressBarContainerStyle } };
}

/** Raises the texts of pages, and the strips of their films, above the tab bar, which lies over the pages. */
export const liftTexts = (posts: readonly FeedPost[], by: number): FeedPost[] =>
  posts.map((post) =>
    post.private_type === 'StackableCard' && post.containers
      ? { ...post, containers: raiseStrip(raise(post.containers, DISTANCE, by), by) }
      : post,
  );
