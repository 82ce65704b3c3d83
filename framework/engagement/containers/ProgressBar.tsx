import { StyleSheet, View } from 'react-native';

type Props = { /** Times are in seconds. */ videoLength: number; currentTime?: number };

export function ProgressBar({ currentTime = 0, videoLength }: Props) {
  const share = videoLength > 0 ? Math.min(currentTime / videoLength, 1) : 0;
  return (
    <View style={styles.track}>
      <View style={[styles.fill, { width: `${share * 100}%` }]} testID="film-progress" />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { backgroundColor: 'rgba(255, 255, 255, 0.5)', height: 2, width: '100%' },
  fill: { backgroundColor: '#ffffff', height: '100%' },
});
