import { translate } from '@framework/engagement/feedHandlers';
import { Pressable } from '@platform/controls/pressable';
import { StyleSheet } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';

export const PlayIcon = () => (
  <Svg height={60} viewBox="0 0 60 60" width={60}>
    <Circle cx={30} cy={30} fill="#000" fillOpacity={0.66} r={30} />
    <Path d="M24 18L42 30L24 42Z" fill="#fff" />
  </Svg>
);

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
