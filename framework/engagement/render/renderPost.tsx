import type { EngagementBlock } from '../records';
import { CardContext } from './contexts';
import type { PostRenderer } from './renderBlock';

/** Renders a post of a feed, and passes its id and name to its blocks. */
export const renderPost = (renderer: PostRenderer, post: EngagementBlock, index: number) => (
  <CardContext value={{ id: post.id, name: post.name }}>{renderer.renderOne({ ...post, index })}</CardContext>
);
