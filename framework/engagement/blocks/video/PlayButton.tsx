import { translate } from '@framework/engagement/feedHandlers';
import { Pressable } from '@platform/controls/pressable';
import { StyleSheet } from 'react-native';
import { PlayIcon } from './PlayIcon';

/** A button in the middle of a paused video. */
export const PlayButton = ({ onPress }: { onPress: () => void }) => (
  <Pressable
    accessibilityLabel={translate('play')}
    accessibilityRole="button"
    activeOpacity={1}
    onPress={onPress}
    style={styles.middle}
  >
    <PlayIcon />
  </Pressable>
);

const styles = StyleSheet.create({
  middle: { alignSelf: 'center', marginTop: -30, position: 'absolute', top: '50%' },
});
