import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { Text } from '@/components/ui/Text/Text';
import { i18n, keys } from '@/i18n/i18n';
import { useRetry } from '@/navigation/page/Error503/useRetry';

/** Replaces the points if the member's record failed to load. "Retry" also reloads the rest of the screen. */
export function PointsError({ style }: { style: StyleProp<ViewStyle> }) {
  const { isRetrying, retry } = useRetry();
  return (
    <View style={[styles.notice, style]}>
      <Text textAlign="center" type="proxima-regular-xs">
        {i18n.string(keys.errors.networkError)}
      </Text>
      <CTAButton handleOnPress={retry} loading={isRetrying} text={i18n.string(keys.errors.retry)} />
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { alignSelf: 'stretch', gap: 8, justifyContent: 'center', paddingHorizontal: 32 },
});
