/*
 * Draws the row that signs the member out: a press starts `logout` without waiting for it, and a
 * failure ends up in the log instead of as an unhandled rejection.
 */
import { StyleSheet } from 'react-native';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { logError } from '@/core/logging/console';
import { logout } from '@/customer/signOut/logout';
import { i18n, keys } from '@/i18n/i18n';

export function SignOutButton() {
  // One string is both the visible text and the accessibility label.
  const signOut = i18n.string(keys.id_v2.settings.links.signOut);
  return (
    <Pressable
      accessibilityLabel={signOut}
      accessibilityRole="button"
      onPress={() => logout().catch(logError)}
      style={styles.button}
    >
      <Text type="proxima-bold-md">{signOut}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({ button: { alignItems: 'center', height: 44, justifyContent: 'center' } });
