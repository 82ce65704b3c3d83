import { Text, View } from 'react-native';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { i18n, keys } from '@/i18n/i18n';
import { createStyles, useStyles } from '@/theme/styles';

/** The screen for unknown paths, and for links that lack a parameter of their screen. */
export function NotFound() {
  return (
    <ScreenWrapper sentryLabel={i18n.string(keys.screenIds.notFound)}>
      <Message />
    </ScreenWrapper>
  );
}

function Message() {
  const { styles } = useStyles(stylesFactory);
  return (
    <View style={styles.column}>
      <Text accessibilityRole="header" style={styles.title}>
        404 Not Found
      </Text>
      <Text style={styles.line}>Sorry, we couldn't find the page you we're looking for.</Text>
    </View>
  );
}

const stylesFactory = createStyles(({ iconTertiary, textSecondary }) => ({
  column: { alignItems: 'center', gap: 20, padding: 40, paddingTop: 100 },
  title: { color: iconTertiary, fontSize: 28, fontWeight: 'bold' },
  line: { color: textSecondary, fontSize: 15, textAlign: 'center' },
}));
