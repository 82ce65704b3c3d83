import type { FeedPost } from '@framework/engagement/records';
import { toNumber } from '@framework/engagement/render/insets';
import { isObject } from '@framework/guards/isObject';

type Fields = Record<string, unknown>;

const read = (value: unknown): Fields => (isObject(value) ? value : {});

/**
 * Returns a copy of an image block whose overlaid texts stay above the covered part, or `undefined` for any other
 * block.
 */
function raiseTexts(block: Fields, coveredHeight: number): Fields | undefined {
  const textOverlay = read(block.textOverlay);
  const options = read(textOverlay.options);
  if (typeof options.verticalDistanceFromEdge !== 'number') return undefined;
  return { ...block, textOverlay: { ...textOverlay, options: { ...options, coveredHeight } } };
}

/**
 * Raises the content at the bottom of a page. An image there stays at the edge, and only the texts on it move. The
 * progress bar of the page's video moves up from where the editors have placed it.
 */
function liftPage(containers: Fields, by: number): Fields {
  const background = read(containers.backgroundContainer);
  const strip = read(background.progressBarContainerStyle);
  const progressBarContainerStyle = { ...strip, bottom: toNumber(strip.bottom) + by };
  const bottomContainer = read(containers.bottomContainer);
  const written = bottomContainer.private_blocks;
  const blocks: Fields[] = Array.isArray(written) ? written.filter(isObject) : [];
  const last = raiseTexts(read(blocks.at(-1)), by);
  if (last) {
    return {
      ...containers,
      backgroundContainer: { ...background, progressBarContainerStyle },
      bottomContainer: { ...bottomContainer, private_blocks: [...blocks.slice(0, -1), last] },
    };
  }
  const page = read(background.style);
  const style = { ...page, paddingBottom: toNumber(page.paddingBottom) + by };
  return { ...containers, backgroundContainer: { ...background, progressBarContainerStyle, style } };
}

/**
 * Raises the texts, buttons and video progress bars of pages above the tab bar, which covers the bottom of the pages.
 */
export const liftTexts = (posts: readonly FeedPost[], by: number): FeedPost[] =>
  posts.map((post) =>
    post.private_type === 'StackableCard' && isObject(post.containers)
      ? { ...post, containers: liftPage(post.containers, by) }
      : post,
  );
