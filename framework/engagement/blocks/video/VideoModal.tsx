import { CloseIcon } from '@framework/engagement/blocks/banner/CloseIcon';
import type { VideoLink } from '@framework/engagement/render/contexts';
import { getWord } from '@framework/engagement/render/words';
import { Modal } from '@framework/ui-kit/Modal/Modal';
import { Pressable } from '@platform/controls/pressable';
import { Video } from '@platform/media/video';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { toFilmAddress } from './filmAddress';
import { PlayButton } from './PlayButton';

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
  <Modal
    accessibilityLabel={getWord('film')}
    animationType="slide"
    onRequestClose={close}
    transparent
    visible={video !== undefined}
  >
    {video && (
      <View style={styles.ground}>
        <Film keepsMusic={keepsMusic} uri={toFilmAddress(video.source.src)} />
        {video.closeIcon?.position !== 'none' && (
          <Pressable
            accessibilityLabel={getWord('close')}
            accessibilityRole="button"
            activeOpacity={0.7}
            hitSlop={7}
            onPress={close}
            style={[styles.close, { alignSelf: places.get(video.closeIcon?.position) ?? 'flex-end' }]}
          >
            <CloseIcon isDark={(video.closeIcon?.color ?? 'dark') !== 'dark'} />
          </Pressable>
        )}
      </View>
    )}
  </Modal>
);

/** The film itself. If it can't be loaded, it waits for a press to try again. */
function Film({ keepsMusic, uri }: { keepsMusic: boolean; uri: string }) {
  const [hasFailed, setFailed] = useState(false);
  return (
    <>
      <Video
        keepsMusic={keepsMusic}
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

const styles = StyleSheet.create({
  close: { margin: 2, marginTop: 32 },
  ground: { ...StyleSheet.absoluteFill, backgroundColor: '#fff' },
});
