import { showAlert } from '@platform/device/alert';
import { i18n, keys } from '@/i18n/i18n';
import { navigationRef } from '@/navigation/navigationRef';

/** Opens customer service for a member whom the loyalty back-end refuses. At the gate, a path would open Home. */
export function showMembershipRefusal(): void {
  const { close, message, title } = keys.membershipRefused;
  showAlert({
    title: i18n.string(title),
    message: i18n.string(message),
    buttons: [
      { label: i18n.string(close) },
      {
        label: i18n.string(keys.errors.contact),
        onPress: () => navigationRef.navigate('LegalWebView', { type: 'contact' }),
      },
    ],
  });
}
