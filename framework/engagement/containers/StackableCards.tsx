import { useWindowDimensions } from '@platform/layout/windowDimensions';
import { CachedImage } from '@platform/media/cachedImage';
import { type ReactNode, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Story } from '../records';
import { BlockBoundary } from '../render/BlockBoundary';
import { CardContext, EngagementContext } from '../render/contexts';
import { getSizedImageUrl } from '../render/imageResizer';
import { openStory } from '../render/openStory';
import { FeedContext } from './FeedContext';
import { openCard } from './openCard';
import { ContentPageContainers, type PageMedia, type StackedPage } from './StackedPage';
import { useScrollToTop } from './useScrollToTop';
import { VideoPage } from './VideoPage';

/** A feed of full-screen pages, one per post. */
export function StackableCards({ pages }: { pages: readonly StackedPage[] }): ReactNode {
  const { renderFeed } = useContext(FeedContext);
  const [, flatListRef] = useScrollToTop();
  return renderFeed({
    data: pages,
    flatListRef,
    keyExtractor: ({ id, key }) => key ?? id,
    renderItem: ({ index, item }) => (
      <BlockBoundary key={item.key ?? item.id}>
        <ContentPage index={index} page={item} />
      </BlockBoundary>
    ),
  });
}

type PageProps = {
  page: StackedPage;
  /** The page's index in its list. */
  index: number;
};

/** A full-screen post: an image or video, with the blocks of its editors on top. */
function ContentPage({ index, page }: PageProps) {
  const { media, style } = page.backgroundContainer ?? {};
  return (
    <ContentPageContextProvider page={page}>
      <View style={[styles.page, { backgroundColor: style?.backgroundColor }]}>
        {media?.type === 'video' ? (
          <VideoPage index={index} media={media} page={page} />
        ) : (
          <ImagePage media={media} page={page} />
        )}
      </View>
    </ContentPageContextProvider>
  );
}

function ImagePage({ media, page }: { media?: PageMedia; page: StackedPage }) {
  const context = useContext(EngagementContext);
  const card = useContext(CardContext);
  const { height, width } = useWindowDimensions();
  const resizeMode = media?.settings?.resizeMode ?? 'cover';
  return (
    <>
      {media?.src && (
        <CachedImage
          resizeMode={resizeMode}
          // The page fills the window, so the size of its image is known before layout.
          source={{
            uri: getSizedImageUrl(media.src, { height, isContained: resizeMode !== 'cover', width }),
          }}
          style={StyleSheet.absoluteFill}
        />
      )}
      <ContentPageContainers onPress={() => openCard(card, context)} page={page} />
    </>
  );
}

type ProviderProps = { children: ReactNode; page: StackedPage };

/** Provides a page as the card of its blocks, so that they can open its story and run its action. */
function ContentPageContextProvider({ children, page }: ProviderProps) {
  const context = useContext(EngagementContext);
  const { actions, id, name, story } = page;
  const card = {
    story,
    cardActions: actions,
    id,
    name,
    isCard: true,
    isLink: Boolean(actions?.type),
    handleStoryAction(openedStory: Story) {
      openStory({ title: name, id }, openedStory, context);
      return false;
    },
  } as const;
  return <CardContext value={card}>{children}</CardContext>;
}

const styles = StyleSheet.create({ page: { flex: 1, overflow: 'hidden' } });
