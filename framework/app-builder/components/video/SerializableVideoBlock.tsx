import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { resizeMode } from '@framework/engagement/blocks/fields';
import { FilmPlayer } from '@framework/engagement/blocks/video/FilmPlayer';
import { env } from '@framework/env/env';
import { fieldsOf, text } from '@framework/guards/readers';
import { WebPage } from '@framework/web-page/WebPage';
import type { ResizeMode } from '@platform/media/resizeMode';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
import type { CommonProps } from '../commonProps';
import { WebViewFailure } from '../web/WebViewStatus';
import { convertUrlToEmbed, isEmbedded } from './embedAddress';

type Props = Omit<CommonProps, 'children' | 'dataSet' | 'nativeID'> & {
  source?: { uri?: string };
  /** The ratio of the film's width to its height. */
  ratio?: number;
  autoPlay?: boolean;
  muted?: boolean;
  repeat?: boolean;
  resizeMode?: ResizeMode;
  /** Whether the film fills the screen when it is pressed. */
  fullscreen?: boolean;
};

/** Whether a length of the film's box leaves room for a film. A missing length does. */
function isRoom(length: unknown): boolean {
  if (typeof length === 'string') return Number.parseInt(length, 10) > 0;
  return typeof length !== 'number' || length > 0;
}

function BaseSerializableVideoBlock({ ratio, source, style, ...film }: Props) {
  const { width } = useWindowDimensions();
  const box = StyleSheet.flatten(style) ?? {};
  const height = ratio ? width / ratio : (box.height ?? 200);
  const isShown = [height, box.maxHeight, box.maxWidth].every(isRoom) && box.display !== 'none';
  return (
    <View style={[box, { height, width }]}>
      {isShown && source?.uri && <Film {...film} address={source.uri} />}
    </View>
  );
}

function Film(props: Omit<Props, 'ratio' | 'source' | 'style'> & { address: string }) {
  const { address, autoPlay = false, fullscreen, muted = false, repeat, resizeMode, ...view } = props;
  const isCalm = useReducedMotion();
  if (isEmbedded(address)) {
    const playsByItself = autoPlay && !isCalm;
    const page = convertUrlToEmbed(address, { autoPlay: playsByItself, muted });
    // Players refuse to play on a page that does not say which site it belongs to.
    return (
      page && (
        <WebPage
          address={page}
          failure={WebViewFailure}
          headers={{ Referer: env.corla.baseUrl.US }}
          playsByItself={playsByItself}
        />
      )
    );
  }
  if (!address.includes('https://')) return null;
  return (
    <View {...view} style={StyleSheet.absoluteFill}>
      <FilmPlayer
        address={address}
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
  boolean: ['autoPlay', 'fullscreen', 'muted', 'repeat'],
  number: ['ratio'],
  plain: { resizeMode, source: fieldsOf({ uri: text }) },
});
