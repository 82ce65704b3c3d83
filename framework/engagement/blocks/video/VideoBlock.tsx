import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { resizeMode } from '@framework/engagement/blocks/fields';
import { fillFrame, ImageFrame } from '@framework/engagement/blocks/image/ImageFrame';
import { isAccessible } from '@framework/engagement/render/blockHelpers';
import { CardContext } from '@framework/engagement/render/contexts';
import { env } from '@framework/env/env';
import { fieldsOf, oneOf, readBoolean, readText } from '@framework/guards/readers';
import { readBoxStyle } from '@framework/guards/viewProps';
import { WebPage } from '@framework/web-page/WebPage';
import { memo, useContext } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { PlayButton } from './PlayButton';
import { VideoPlayer } from './VideoPlayer';
import { getVideoSize, sizingFields } from './videoSize';
import { findVideoSource } from './videoUrl';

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
    const { accessibilityLabel, accessibilityRole, align, containerStyle, source } = record;
    const { isCard = false } = useContext(CardContext);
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
          <View
            accessible={isAccessible(accessibilityLabel, accessibilityRole)}
            aria-label={accessibilityLabel}
            role={accessibilityRole}
            style={[record.style, { height }, fillFrame(ratio)]}
          >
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
                isPartOfCard={isCard}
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
