import { useWindowDimensions } from '@platform/layout/windowDimensions';
import { CachedImage } from '@platform/media/cachedImage';
import { useContext } from 'react';
import { StyleSheet } from 'react-native';
import { CardContext, EngagementContext } from '../render/contexts';
import { getSizedPicture } from '../render/pictureSizes';
import { ContentPageContainers } from './ContentPageContainers';
import { openCard } from './openCard';
import type { PageMedia, StackedPage } from './StackedPage';

type Props = { media?: PageMedia; page: StackedPage };

export function ImagePage({ media, page }: Props) {
  const context = useContext(EngagementContext);
  const card = useContext(CardContext);
  const { height, width } = useWindowDimensions();
  const isWhole = media?.settings?.resizeMode === 'contain';
  return (
    <>
      {media?.src && (
        <CachedImage
          resizeMode={isWhole ? 'contain' : 'cover'}
          // The page fills the window, so its picture need not wait until it is laid out.
          source={{ uri: getSizedPicture(media.src, { height, isWhole, width }) }}
          style={StyleSheet.absoluteFill}
        />
      )}
      <ContentPageContainers onPress={() => openCard(card, context)} page={page} />
    </>
  );
}
