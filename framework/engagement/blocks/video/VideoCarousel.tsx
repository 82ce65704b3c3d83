import { CloseIcon } from '@framework/engagement/blocks/banner/DismissibleBanner';
import { BlockCarousel } from '@framework/engagement/blocks/carousel/BlockCarousel';
import { carouselFields } from '@framework/engagement/blocks/carousel/CarouselRecord';
import {
  addViewMoreSlide,
  CarouselSlide,
  viewMore,
} from '@framework/engagement/blocks/carousel/CarouselSlide';
import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { blocks } from '@framework/engagement/blocks/fields';
import { translate } from '@framework/engagement/feedHandlers';
import type { VideoLink } from '@framework/engagement/render/contexts';
import { readBoolean } from '@framework/guards/readers';
import { Modal } from '@framework/ui-kit/Modal';
import { InViewContext } from '@framework/ui-kit/state/InViewContext';
import { Pressable } from '@platform/controls/pressable';
import { Video } from '@platform/media/video';
import { memo, use, useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { PlayButton } from './PlayButton';
import { toVideoUrl } from './videoUrl';

/** A carousel whose videos open in full screen. */
export const VideoCarousel = defineBlock(
  {
    ...carouselFields,
    items: blocks,
    viewMore,
    /** Doesn't interrupt the music that the shopper is listening to. */
    disableFocus: readBoolean,
  },
  memo(function VideoCarousel(record) {
    const { disableFocus, items = [], viewMore } = record;
    const [video, setVideo] = useState<VideoLink>();
    // A link may open another screen in the meantime, which the video must not cover.
    if (video && !use(InViewContext)) setVideo(undefined);
    return (
      <>
        <VideoModal close={() => setVideo(undefined)} mixWithOthers={disableFocus ?? true} video={video} />
        <BlockCarousel
          record={record}
          renderSlide={(item, index, { slideWidth }) => (
            <CarouselSlide index={index} item={item} openModal={setVideo} width={slideWidth} />
          )}
          slides={addViewMoreSlide(items, viewMore)}
          totalItems={items.length}
        />
      </>
    );
  }),
);

type Props = {
  /** Without a video, the modal is closed. */
  video?: VideoLink;
  close: () => void;
  mixWithOthers: boolean;
};

const iconAlignments = new Map<unknown, 'flex-start' | 'center'>([
  ['left', 'flex-start'],
  ['center', 'center'],
]);

/** A full-screen video that loops until it is closed. */
export function VideoModal({ close, mixWithOthers, video }: Props) {
  const { left = 0, right = 0, top = 0 } = use(SafeAreaInsetsContext) ?? {};
  const { color = 'dark', position } = video?.closeIcon ?? {};
  const closeButtonStyle: ViewStyle = {
    alignSelf: iconAlignments.get(position) ?? 'flex-end',
    marginLeft: 2 + left,
    marginRight: 2 + right,
    marginTop: Math.max(32, top),
  };
  return (
    <Modal
      accessibilityLabel={translate('film')}
      animationType="slide"
      onRequestClose={close}
      visible={video !== undefined}
    >
      {video && (
        <View style={styles.background}>
          <VideoContent mixWithOthers={mixWithOthers} uri={toVideoUrl(video.source?.src ?? '')} />
          {position !== 'none' && (
            <Pressable
              accessibilityLabel={translate('close')}
              accessibilityRole="button"
              activeOpacity={0.7}
              hitSlop={7}
              onPress={close}
              style={closeButtonStyle}
            >
              <CloseIcon isDark={color === 'dark'} />
            </Pressable>
          )}
        </View>
      )}
    </Modal>
  );
}

/** The video itself. If it fails to load, a press retries. */
function VideoContent({ mixWithOthers, uri }: { mixWithOthers: boolean; uri: string }) {
  const [hasFailed, setFailed] = useState(false);
  return (
    <>
      <Video
        mixWithOthers={mixWithOthers}
        onError={() => setFailed(true)}
        paused={hasFailed}
        repeat
        source={{ uri }}
        style={StyleSheet.absoluteFill}
      />
      {hasFailed && <PlayButton onPress={() => setFailed(false)} />}
    </>
  );
}

const styles = StyleSheet.create({ background: StyleSheet.absoluteFill });
