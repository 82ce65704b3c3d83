import { type ReactNode, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Story } from '../records';
import { CardContext, EngagementContext } from '../render/contexts';
import { openStory } from '../render/openStory';
import { ImagePage } from './ImagePage';
import type { StackedPage } from './StackedPage';
import { VideoPage } from './VideoPage';

type Props = {
  page: StackedPage;
  /** Whether it is the page on show. */
  isActive: boolean;
};

/** A post that fills the screen: a picture or a film, and over it what its editors wrote. */
export function ContentPage({ isActive, page }: Props) {
  const { media, style } = page.backgroundContainer ?? {};
  return (
    <ContentPageContextProvider page={page}>
      <View style={[styles.page, { backgroundColor: style?.backgroundColor }]}>
        {media?.type === 'video' ? (
          <VideoPage isActive={isActive} media={media} page={page} />
        ) : (
          <ImagePage media={media} page={page} />
        )}
      </View>
    </ContentPageContextProvider>
  );
}

type ProviderProps = { children: ReactNode; page: StackedPage };

/** Makes a page the card of the blocks in it, so that they can open its story and follow its action. */
export function ContentPageContextProvider({ children, page }: ProviderProps) {
  const { cardPosition = 0, handleNavigateToPost } = useContext(EngagementContext);
  const { actions, id, name, position, story } = page;
  const card = {
    story,
    cardActions: actions,
    id,
    name,
    isCard: true,
    isLink: Boolean(actions?.type),
    postPosition: cardPosition,
    handleStoryAction: (json: Story, tag?: string) =>
      openStory({ title: name, id, tag, postPosition: position }, json, handleNavigateToPost),
  } as const;
  return <CardContext value={card}>{children}</CardContext>;
}

const styles = StyleSheet.create({ page: { flex: 1, overflow: 'hidden' } });
