import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { resizeMode } from '@framework/engagement/blocks/fields';
import { fillFrame, ImageFrame } from '@framework/engagement/blocks/image/ImageFrame';
import { isAccessible } from '@framework/engagement/render/blockHelpers';
import { CardContext } from '@framework/engagement/render/contexts';
import { env } from '@framework/env/env';
import { boolean, fieldsOf, oneOf, text } from '@framework/guards/readers';
import { boxStyle } from '@framework/guards/viewProps';
import { WebPage } from '@framework/web-page/WebPage';
import { memo, useContext } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { PlayButton } from './PlayButton';
import { VideoPlayer } from './VideoPlayer';
import { getVideoSize, sizingFields } from './videoSize';
import { findVideoSource } from './videoUrl';

/** A video: a file, or another party's page that plays one. */
export const VideoBlock = defineBlock(
  {
    ...sizingFields,
    style: boxStyle,
    containerStyle: boxStyle,
    /** The style of the card around the video, whose insets make it narrower. */
    outerContainerStyle: boxStyle,
    align: fieldsOf({ value: oneOf('baseline center flex-end flex-start stretch') }),
    autoPlay: boolean,
    muted: boolean,
    repeat: boolean,
    resizeMode,
    /** Lets the music that the shopper listens to go on. */
    disableFocus: boolean,
    fullscreen: boolean,
    /** The site that another party's player is told it is shown on. */
    referer: text,
    allowFullscreenVideo: boolean,
    domStorageEnabled: boolean,
    javaScriptEnabled: boolean,
    thirdPartyCookiesEnabled: boolean,
  },
  memo(function VideoBlock(record) {
    const { accessibilityLabel, accessibilityRole, align, containerStyle, source } = record;
    const { isCard = false } = useContext(CardContext);
    const window = useWindowDimensions();
    if (!source) return <View />;
    const video = findVideoSource(source.src ?? '');
    const around = [containerStyle, record.outerContainerStyle].map((style) => StyleSheet.flatten(style));
    const { height, width: wanted } = getVideoSize(record, window, ...around);
    // With less room, a video keeps its ratio, unless its editors gave it a height.
    const ratio = record.height ? undefined : wanted / height;
    return (
      <View style={[styles.fitting, containerStyle, { alignItems: align?.value }]}>
        <ImageFrame style={[styles.fitting, { width: wanted }]}>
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

/** Stands in place of a player's page that could not be loaded. As with a file, a press asks for it again. */
const FailedPage = ({ retry }: { retry: () => void }) => <PlayButton onPress={retry} />;

const styles = StyleSheet.create({ fitting: { maxWidth: '100%' } });
