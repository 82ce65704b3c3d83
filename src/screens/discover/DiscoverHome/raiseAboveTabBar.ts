import type { EngagementBlock } from '@framework/engagement/records';
import { toNumber } from '@framework/engagement/render/insets';
import { isObject } from '@framework/guards/isObject';

type Fields = Record<string, unknown>;

const toFields = (value: unknown): Fields => (isObject(value) ? value : {});

/** Returns an image block whose text overlay stays above the covered part, or `undefined` for any other block. */
function raiseOverlay(block: Fields, coveredHeight: number): Fields | undefined {
  const textOverlay = toFields(block.textOverlay);
  const options = toFields(textOverlay.options);
  if (typeof options.verticalDistanceFromEdge !== 'number') return undefined;
  return { ...block, textOverlay: { ...textOverlay, options: { ...options, coveredHeight } } };
}

/**
 * Raises the content at the bottom of a page. If it ends with an image, only the text on the image moves. The progress
 * bar of the page's video moves up from where the editors have placed it.
 */
function raisePage(containers: Fields, tabBarHeight: number): Fields {
  const background = toFields(containers.backgroundContainer);
  const progressBarStyle = toFields(background.progressBarContainerStyle);
  const progressBarContainerStyle = {
    ...progressBarStyle,
    bottom: toNumber(progressBarStyle.bottom) + tabBarHeight,
  };
  const bottomContainer = toFields(containers.bottomContainer);
  const privateBlocks = bottomContainer.private_blocks;
  const blocks: Fields[] = Array.isArray(privateBlocks) ? privateBlocks.filter(isObject) : [];
  const raisedBlock = raiseOverlay(toFields(blocks.at(-1)), tabBarHeight);
  if (raisedBlock) {
    return {
      ...containers,
      backgroundContainer: { ...background, progressBarContainerStyle },
      bottomContainer: { ...bottomContainer, private_blocks: [...blocks.slice(0, -1), raisedBlock] },
    };
  }
  const pageStyle = toFields(background.style);
  const style = { ...pageStyle, paddingBottom: toNumber(pageStyle.paddingBottom) + tabBarHeight };
  return { ...containers, backgroundContainer: { ...background, progressBarContainerStyle, style } };
}

/**
 * Raises the text, buttons and video progress bars of pages above the tab bar, which covers the bottom of the pages.
 */
export const raiseAboveTabBar = (
  posts: readonly EngagementBlock[],
  tabBarHeight: number,
): EngagementBlock[] =>
  posts.map((post) =>
    post.private_type === 'StackableCard' && isObject(post.containers)
      ? { ...post, containers: raisePage(post.containers, tabBarHeight) }
      : post,
  );
