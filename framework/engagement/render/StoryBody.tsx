import { TabbedStory } from '@framework/engagement/containers/TabbedStory';
import type { ComponentProps } from 'react';
import { listRecords } from '../service/listRecords';
import { GradientStory } from './GradientStory';
import { GreetedList } from './GreetedList';
import { PictureStory } from './PictureStory';
import { PostCarousel } from './PostCarousel';
import { PostList } from './PostList';

/**
 * The blocks of a story or a feed, laid out as asked for: as a carousel, over a picture, in parts, under a greeting, or
 * as a plain list.
 */
export function StoryBody(props: ComponentProps<typeof PostList>) {
  const { backButton, drawing, handleBackPress, json, noScrollView } = props;
  const tabs = listRecords(json.tabbedItems);
  if (props.renderType === 'carousel') return <PostCarousel {...props} />;
  if (noScrollView) return <PostList {...props} />;
  if (json.fullScreenCardImage) return <PictureStory {...props} picture={json.fullScreenCardImage} />;
  if (tabs.length > 0) {
    return (
      <TabbedStory
        hasProgress={props.animate}
        items={tabs}
        onEnd={handleBackPress}
        renderItem={(item) => drawing.drawOne(item) ?? drawing.drawAll(item.private_blocks)}
      />
    );
  }
  if (props.welcomeHeader) return <GreetedList {...props} />;
  return backButton && json.storyGradient?.enabled ? <GradientStory {...props} /> : <PostList {...props} />;
}
