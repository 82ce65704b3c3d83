import { defineBlock, getLabelProps } from '@framework/engagement/blocks/defineBlock';
import { resizeMode } from '@framework/engagement/blocks/fields';
import { fillFrame, ImageFrame } from '@framework/engagement/blocks/image/ImageFrame';
import { CardContext } from '@framework/engagement/render/contexts';
import { getHorizontalInsets, toNumber } from '@framework/engagement/render/insets';
import { env } from '@framework/env/env';
import {
  fieldsOf,
  oneOf,
  type ReadFields,
  readBoolean,
  readNumber,
  readNumberOrText,
  readText,
} from '@framework/guards/readers';
import { readBoxStyle } from '@framework/guards/viewProps';
import { WebPage } from '@framework/web-page/WebPage';
import { memo, useContext } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { PlayButton } from './PlayButton';
import { VideoPlayer } from './VideoPlayer';
import { findVideoSource } from './videoUrl';

type Size = { width: number; height: number };

const sizingFields = {
  /** In points, or a string in percent of the window. */
  width: readNumberOrText,
  height: readNumberOrText,
  source: fieldsOf({ src: readText, ratio: readNumber }),
};

/** The default ratio of a video: portrait, as for phones. */
const RATIO = 0.71111;

const toPoints = (length: number | string | undefined, total: number): number | undefined =>
  typeof length === 'string' ? (Number.parseFloat(length) * total) / 100 || undefined : length || undefined;

/** Returns the size of a video. Insets reduce its width, but not its height. */
export function getVideoSize(
  { height, source, width }: ReadFields<typeof sizingFields>,
  window: Size,
  ...boxStyles: unknown[]
): Size {
  const fullWidth = toPoints(width, window.width) ?? window.width;
  return {
    height: toPoints(height, window.height) ?? fullWidth / (toNumber(source?.ratio) || RATIO),
    width: fullWidth - getHorizontalInsets(...boxStyles),
  };
}

/** A video: a file, or an embedded page of a third-party player. */
export const VideoBlock = defineBlock(
  {
    ...sizingFields,
    style: readBoxStyle,
    containerStyle: readBoxStyle,
    /** The style of the enclosing card, whose insets reduce the video's width. */
    outerContainerStyle: readBoxStyle,
    align: fieldsOf({ value: oneOf('baseline center flex-end flex-start stretch') }),
    autoPlay: readBoolean,
    muted: readBoolean,
    repeat: readBoolean,
    resizeMode,
    /** Doesn't interrupt the music that the shopper is listening to. */
    disableFocus: readBoolean,
    fullscreen: readBoolean,
    /** The site that is sent to third-party players as the referrer. */
    referer: readText,
    allowFullscreenVideo: readBoolean,
    domStorageEnabled: readBoolean,
    javaScriptEnabled: readBoolean,
    thirdPartyCookiesEnabled: readBoolean,
  },
  memo(function VideoBlock(record) {
    const { align, containerStyle, source } = record;
    const isPartOfCard = useContext(CardContext).handleStoryAction !== undefined;
    const window = useWindowDimensions();
    if (!source) return <View />;
    const video = findVideoSource(source.src ?? '');
    const { height, width: preferredWidth } = getVideoSize(
      record,
      window,
      containerStyle,
      record.outerContainerStyle,
    );
    // In a narrower space, a video keeps its ratio, unless editors set its height.
    const ratio = record.height ? undefined : preferredWidth / height;
    return (
      <View style={[styles.withinParent, containerStyle, { alignItems: align?.value }]}>
        <ImageFrame style={[styles.withinParent, { width: preferredWidth }]}>
          <View {...getLabelProps(record)} style={[record.style, { height }, fillFrame(ratio)]}>
            {video && 'page' in video && (
              <WebPage
                url={video.page}
                allowFullscreenVideo={record.allowFullscreenVideo}
                domStorageEnabled={record.domStorageEnabled}
                failure={FailedPage}
                headers={{ Referer: record.referer || env.corla.baseUrl.US }}
                javaScriptEnabled={record.javaScriptEnabled}
                thirdPartyCookiesEnabled={record.thirdPartyCookiesEnabled}
              />
            )}
            {video && 'file' in video && (
              <VideoPlayer
                {...record}
                url={video.file}
                autoPlay={Boolean(record.autoPlay)}
                isPartOfCard={isPartOfCard}
              />
            )}
          </View>
        </ImageFrame>
      </View>
    );
  }),
);

/** Replaces a player's page that failed to load. A press retries, as for files. */
const FailedPage = ({ retry }: { retry: () => void }) => <PlayButton onPress={retry} />;

const styles = StyleSheet.create({ withinParent: { maxWidth: '100%' } });
