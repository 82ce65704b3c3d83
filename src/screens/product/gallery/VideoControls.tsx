import { Image, StyleSheet, View } from 'react-native';
import { IconButton } from '@/components/ui/IconButton';
import { i18n, keys } from '@/i18n/i18n';
import { assetsImages } from '@/theme/images/assetsImages';

const { pauseButton, playButton } = assetsImages.pdp;

/** The play and pause buttons of a product's video. */
export const VideoControls = ({ setPaused }: { setPaused: (isPaused: boolean) => void }) => (
  <View style={styles.row}>
    <IconButton label={i18n.string(keys.accessibility.playBtn)} onPress={() => setPaused(false)}>
      <Image source={playButton} style={styles.icon} />
    </IconButton>
    <IconButton label={i18n.string(keys.accessibility.pauseBtn)} onPress={() => setPaused(true)}>
      <Image source={pauseButton} style={styles.icon} />
    </IconButton>
  </View>
);

const styles = StyleSheet.create({
  row: { bottom: 20, columnGap: 12, flexDirection: 'row', left: 20, position: 'absolute' },
  icon: { height: 36, width: 36 },
});
