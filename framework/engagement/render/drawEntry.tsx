import type { ContentRecord, EngagementBlock } from '../records';
import { CardContext } from './contexts';
import type { DrawPost } from './drawBlock';
import type { Content } from './rendererProps';

type List = { drawing: DrawPost; json: Content };

/** Draws a post, whose blocks are told which post they belong to. */
export function drawPost(drawing: DrawPost, post: EngagementBlock, index: number, more?: ContentRecord) {
  const position = index + 1;
  return (
    <CardContext value={{ id: post.id, name: post.name, postPosition: position }}>
      {drawing.drawOne({ ...post, ...more, index, position })}
    </CardContext>
  );
}

/** Draws a post of a feed, or a block of a story. */
export const drawEntry = (
  { drawing, json }: List,
  entry: EngagementBlock,
  index: number,
  more?: ContentRecord,
) =>
  json.private_type === 'feed'
    ? drawPost(drawing, entry, index, more)
    : drawing.drawOne({ ...entry, ...more, index });
