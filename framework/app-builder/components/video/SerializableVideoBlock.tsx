import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { resizeMode } from '@framework/engagement/blocks/fields';
import { VideoPlayer } from '@framework/engagement/blocks/video/VideoPlayer';
import { env } from '@framework/env/env';
import { fieldsOf, readText } from '@framework/guards/readers';
import { WebPage } from '@framework/web-page/WebPage';
import type { ResizeMode } from '@platform/media/resizeMode';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
import type { CommonProps } from '../commonProps';
import { WebViewFailure } from '../web/WebViewStatus';
import { convertUrlToEmbed, isEmbedded } from './embedUrl';

type Props = Omit<CommonProps, 'children' | 'dataSet' | 'nativeID'> & {
  source?: { uri?: string };
  /** The aspect ratio, width by height. */
  ratio?: number;
  autoPlay?: boolean;
  muted?: boolean;
  repeat?: boolean;
  resizeMode?: ResizeMode;
  /** Whether a press shows the video in full screen. */
  fullscreen?: boolean;
};

/** Returns whether a dimension of the video's box leaves space for a video. An undefined one does. */
function hasSpace(length: unknown): boolean {
  if (typeof length === 'string') return Number.parseInt(length, 10) > 0;
  return typeof length !== 'number' || length > 0;
}

function BaseSerializableVideoBlock({ ratio, source, style, ...video }: Props) {
  const { width } = useWindowDimensions();
  const box = StyleSheet.flatten(style) ?? {};
  const height = ratio ? width / ratio : (box.height ?? 200);
  const isShown = [height, box.maxHeight, box.maxWidth].every(hasSpace) && box.display !== 'none';
  return (
    <View style={[box, { height, width }]}>
      {isShown && source?.uri && <Video {...video} url={source.uri} />}
    </View>
  );
}

function Video(props: Omit<Props, 'ratio' | 'source' | 'style'> & { url: string }) {
  const { url, autoPlay = false, fullscreen, muted = false, repeat, resizeMode, ...view } = props;
  const isMotionReduced = useReducedMotion();
  if (isEmbedded(url)) {
    const shouldAutoPlay = autoPlay && !isMotionReduced;
    const page = convertUrlToEmbed(url, { autoPlay: shouldAutoPlay, muted });
    // Players refuse to play without a referrer.
    return (
      page && (
        <WebPage
          url={page}
          failure={WebViewFailure}
          headers={{ Referer: env.corla.baseUrl.US }}
          autoplay={shouldAutoPlay}
        />
      )
    );
  }
  if (!url.includes('https://')) return null;
  return (
    <View {...view} style={StyleSheet.absoluteFill}>
      <VideoPlayer
        url={url}
        autoPlay={autoPlay}
        fullscreen={fullscreen}
        isPartOfCard={false}
        muted={muted}
        repeat={repeat}
        resizeMode={resizeMode}
      />
    </View>
  );
}

export const SerializableVideoBlock = bindComponent(BaseSerializableVideoBlock, {
  autoPlay: 'boolean',
  fullscreen: 'boolean',
  muted: 'boolean',
  repeat: 'boolean',
  ratio: 'number',
  resizeMode,
  source: fieldsOf({ uri: readText }),
});
