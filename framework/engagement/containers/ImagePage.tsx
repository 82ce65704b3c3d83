import { SizedImage } from '@framework/engagement/blocks/image/SizedImage';
import { useContext } from 'react';
import { StyleSheet } from 'react-native';
import { CardContext, EngagementContext } from '../render/contexts';
import { ContentPageContainers } from './ContentPageContainers';
import { openCard } from './openCard';
import type { PageMedia, StackedPage } from './StackedPage';

type Props = { media?: PageMedia; page: StackedPage };

export function ImagePage({ media, page }: Props) {
  const context = useContext(EngagementContext);
  const card = useContext(CardContext);
  const isWhole = media?.settings?.resizeMode === 'contain';
  return (
    <>
      {media?.src && (
        <SizedImage
          resizeMode={isWhole ? 'contain' : 'cover'}
          source={{ uri: media.src }}
          style={StyleSheet.absoluteFill}
        />
      )}
      <ContentPageContainers onPress={() => openCard(card, context)} page={page} />
    </>
  );
}
