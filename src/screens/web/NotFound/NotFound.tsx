import { StyleSheet, View } from 'react-native';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { Text } from '@/components/ui/Text/Text';
import { i18n, keys } from '@/i18n/i18n';
import { usePalette } from '@/theme/styles';

/** The screen for unknown paths, and for links without a required parameter. */
export function NotFound() {
  return (
    <ScreenWrapper sentryLabel="NOTFOUND">
      <Message />
    </ScreenWrapper>
  );
}

function Message() {
  const { iconTertiary, textSecondary } = usePalette();
  return (
    <View style={styles.column}>
      <Text accessibilityRole="header" color={iconTertiary} fontSize={28} fontWeight="700" textAlign="center">
        {i18n.string(keys.errors.pageNotFound)}
      </Text>
      <Text color={textSecondary} fontSize={15} textAlign="center">
        {i18n.string(keys.errors.pageNotFoundMessage)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: 20, padding: 40, paddingTop: 100 },
});
