import type { VideoLink } from '@framework/engagement/render/contexts';
import { getWord } from '@framework/engagement/render/words';
import { Pressable } from '@platform/pressable';
import { Video } from '@platform/video';
import { Modal, StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { toFilmAddress } from './filmAddress';

type Props = {
  /** Without a film, the modal is closed. */
  video?: VideoLink;
  close: () => void;
  keepsMusic: boolean;
};

const places = new Map<unknown, 'flex-start' | 'center'>([
  ['left', 'flex-start'],
  ['center', 'center'],
]);

/** A film over the whole screen, which repeats until it is closed. */
export const VideoModal = ({ close, keepsMusic, video }: Props) => (
  <Modal animationType="slide" onRequestClose={close} transparent visible={video !== undefined}>
    {video && (
      <View style={styles.ground}>
        <Video
          keepsMusic={keepsMusic}
          repeat
          source={{ uri: toFilmAddress(video.source.src) }}
          style={StyleSheet.absoluteFill}
        />
        {video.closeIcon?.position !== 'none' && (
          <Pressable
            accessibilityLabel={getWord('close')}
            accessibilityRole="button"
            activeOpacity={0.7}
            hitSlop={15}
            onPress={close}
            style={[styles.close, { alignSelf: places.get(video.closeIcon?.position) ?? 'flex-end' }]}
          >
            <Cross color={(video.closeIcon?.color ?? 'dark') === 'dark' ? '#000' : '#fff'} />
          </Pressable>
        )}
      </View>
    )}
  </Modal>
);

const Cross = ({ color }: { color: string }) => (
  <Svg height={44} viewBox="0 0 44 44" width={44}>
    <Path d="M14 14L30 30M30 14L14 30" stroke={color} strokeLinecap="round" strokeWidth={2} />
  </Svg>
);

const styles = StyleSheet.create({
  close: { margin: 10, marginTop: 40 },
  ground: { ...StyleSheet.absoluteFill, backgroundColor: '#fff' },
});
