import { TabbedStory } from '@framework/engagement/containers/TabbedStory';
import type { ComponentProps } from 'react';
import { listRecords } from '../service/listRecords';
import { GradientStory } from './GradientStory';
import { PictureStory } from './PictureStory';
import { PostList } from './PostList';

/** The blocks one below the other, in the way that their editors have chosen for the story. */
export function StoryBody(props: ComponentProps<typeof PostList>) {
  const { backButton, drawing, handleBackPress, json, noScrollView } = props;
  const tabs = listRecords(json.tabbedItems);
  if (noScrollView) return <PostList {...props} />;
  if (json.fullScreenCardImage) return <PictureStory {...props} picture={json.fullScreenCardImage} />;
  if (tabs.length > 0) {
    return (
      <TabbedStory
        items={tabs}
        onEnd={handleBackPress}
        renderItem={(item) => drawing.drawOne(item) ?? drawing.drawAll(item.private_blocks)}
      />
    );
  }
  return backButton && json.storyGradient?.enabled ? <GradientStory {...props} /> : <PostList {...props} />;
}
