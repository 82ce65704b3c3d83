import { showAlert } from '@platform/device/alert';
import { i18n, keys } from '@/i18n/i18n';
import { navigationRef } from '@/navigation/navigationRef';

/** Tells a member that the loyalty back-end has refused them, with a link to customer service. */
export function showMembershipRefusal(): void {
  const { close, message, title } = keys.membershipRefused;
  showAlert({
    title: i18n.string(title),
    message: i18n.string(message),
    buttons: [
      { label: i18n.string(close) },
      {
        label: i18n.string(keys.errors.contact),
        // Not opened by its path, which would open Home over the gate.
        onPress: () => navigationRef.navigate('LegalWebView', { type: 'contact' }),
      },
    ],
  });
}
