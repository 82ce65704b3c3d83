import { fillFrame, PictureFrame } from '@framework/engagement/blocks/image/PictureFrame';
import { isAccessible } from '@framework/engagement/render/blockHelpers';
import { CardContext } from '@framework/engagement/render/contexts';
import { env } from '@framework/env/env';
import { WebView } from '@platform/media/webView';
import { memo, useContext } from 'react';
import {
  type Role,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { FilmPlayer } from './FilmPlayer';
import { findFilm } from './filmAddress';
import { getVideoSize, type VideoSizing } from './videoSize';

export type VideoRecord = VideoSizing & {
  source?: VideoSizing['source'] & { src?: string };
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  /** The style of the card around the film, whose insets make it narrower. */
  outerContainerStyle?: StyleProp<ViewStyle>;
  align?: { value?: ViewStyle['alignItems'] };
  autoPlay?: boolean;
  muted?: boolean;
  repeat?: boolean;
  resizeMode?: string;
  /** Lets the music that the shopper listens to go on. */
  disableFocus?: boolean;
  fullscreen?: boolean;
  /** The site that another party's player is told it is shown on. */
  referer?: string;
  accessibilityLabel?: string;
  accessibilityRole?: Role;
};

/** A film: a file, or another party's page that plays one. */
export const VideoBlock = memo(function VideoBlock(record: VideoRecord) {
  const { accessibilityLabel, accessibilityRole, align, containerStyle, source, width } = record;
  const { isCard = false } = useContext(CardContext);
  const window = useWindowDimensions();
  if (!source) return <View />;
  const film = findFilm(source.src ?? '');
  const around = [containerStyle, record.outerContainerStyle].map((style) => StyleSheet.flatten(style));
  const { height, width: wanted } = getVideoSize(record, window, ...around);
  // With less room, a film keeps its ratio, unless its editors gave it a height.
  const ratio = record.height ? undefined : wanted / height;
  const isFlexible = typeof width === 'string' && width !== '';
  return (
    <View
      style={[styles.fitting, isFlexible && styles.flexible, containerStyle, { alignItems: align?.value }]}
    >
      <PictureFrame style={[styles.fitting, { width: wanted }]}>
        <View
          accessible={isAccessible(accessibilityLabel, accessibilityRole)}
          aria-label={accessibilityLabel}
          role={accessibilityRole}
          style={[record.style, { height }, fillFrame(ratio)]}
        >
          {film && 'page' in film && (
            <WebView address={film.page} headers={{ Referer: record.referer || env.corla.baseUrl.US }} />
          )}
          {film && 'file' in film && (
            <FilmPlayer
              {...record}
              address={film.file}
              autoPlay={Boolean(record.autoPlay)}
              isPartOfCard={isCard}
            />
          )}
        </View>
      </PictureFrame>
    </View>
  );
});

const styles = StyleSheet.create({ flexible: { flex: 1 }, fitting: { maxWidth: '100%' } });
