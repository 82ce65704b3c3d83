import type { ContentRecord, EngagementBlock } from '../records';
import { CardContext } from './contexts';
import type { PostRenderer } from './renderBlock';
import type { Content } from './rendererProps';

type List = { renderer: PostRenderer; json: Content };

/** Renders a post, and passes its id and name to its blocks. */
export function renderPost(
  renderer: PostRenderer,
  post: EngagementBlock,
  index: number,
  extraFields?: ContentRecord,
) {
  return (
    <CardContext value={{ id: post.id, name: post.name }}>
      {renderer.renderOne({ ...post, ...extraFields, index })}
    </CardContext>
  );
}

/** Renders a post of a feed, or a block of a story. */
export const renderPostOrBlock = (
  { renderer, json }: List,
  entry: EngagementBlock,
  index: number,
  extraFields?: ContentRecord,
) =>
  json.private_type === 'feed'
    ? renderPost(renderer, entry, index, extraFields)
    : renderer.renderOne({ ...entry, ...extraFields, index });
