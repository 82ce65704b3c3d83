import { useWindowDimensions } from '@platform/layout/windowDimensions';
import { CachedImage } from '@platform/media/cachedImage';
import { type ReactNode, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { feedHandlers } from '../feedHandlers';
import type { EngagementBlock } from '../records';
import { BlockBoundary } from '../render/BlockBoundary';
import { CardContext } from '../render/contexts';
import { useCard } from '../render/presses';
import { PostProvider } from '../render/renderBlock';
import { FeedContext } from './FeedContext';
import { type Page, PageAreas, type PageMedia, readPage } from './PageAreas';
import { VideoPage } from './VideoPage';

/** The magazine: a feed of full-screen pages, one per post. */
export function MagazinePages({ posts }: { posts: readonly EngagementBlock[] }): ReactNode {
  const { renderFeed } = useContext(FeedContext);
  return renderFeed({
    data: posts,
    keyExtractor: ({ id = '', key }) => key ?? id,
    renderItem: ({ index, item }) => (
      <BlockBoundary>
        <PostProvider post={item}>
          <MagazinePage index={index} page={readPage(item) ?? {}} />
        </PostProvider>
      </BlockBoundary>
    ),
  });
}

type PageProps = {
  page: Page;
  /** The page's index in its list. */
  index: number;
};

/** A full-screen post: an image or video, with the blocks of its editors on top. */
function MagazinePage({ index, page }: PageProps) {
  const { media, style } = page.containers?.backgroundContainer ?? {};
  const { card, press } = useCard(page);
  // Unlike a card, a page without an action doesn't open its story.
  const isLink = Boolean(page.actions?.type);
  const open = () => isLink && press();
  return (
    <CardContext value={{ ...card, isLink }}>
      <View style={[styles.page, { backgroundColor: style?.backgroundColor }]}>
        {media?.type === 'video' ? (
          <VideoPage index={index} media={media} open={open} page={page} />
        ) : (
          <>
            {media?.src && <PageImage media={media} src={media.src} />}
            <PageAreas onPress={open} page={page} />
          </>
        )}
      </View>
    </CardContext>
  );
}

function PageImage({ media, src }: { media: PageMedia; src: string }) {
  const { height, width } = useWindowDimensions();
  const resizeMode = media.settings?.resizeMode ?? 'cover';
  // The page fills the window, so the size of its image is known before layout.
  const uri = feedHandlers.resizeImage(src, { height, isContained: resizeMode !== 'cover', width });
  return <CachedImage resizeMode={resizeMode} source={{ uri }} style={StyleSheet.absoluteFill} />;
}

const styles = StyleSheet.create({ page: { flex: 1, overflow: 'hidden' } });
