import { registerBlocks } from '@framework/engagement/blocks/registry';
import type { ContentRecord } from '@framework/engagement/records';
import { EngagementContext, type EngagementContextValue } from '@framework/engagement/render/contexts';
import { type ComponentType, useContext } from 'react';

/** An app's own block. Receives the fields of its record, which are untrusted, and the feed's data and functions. */
type CustomBlock = ComponentType<ContentRecord & EngagementContextValue>;

function withFeed(Block: CustomBlock) {
  const WithFeed = (fields: ContentRecord) => {
    const context = useContext(EngagementContext);
    return <Block postId={context.post?.id} {...fields} {...context} />;
  };
  return Object.assign(WithFeed, { read: (block: unknown) => block as ContentRecord });
}

/** Adds an app's own blocks by type. They override the feed's blocks of the same type. */
export function registerCustomBlocks(blocks: Readonly<Record<string, CustomBlock>>): void {
  registerBlocks(
    Object.fromEntries(
      Object.entries(blocks).map(([type, Block]) => {
        const registered = withFeed(Block);
        return [type, () => registered];
      }),
    ),
  );
}
