import { StyleSheet } from 'react-native';
import { LinkText } from '@/components/ui/LinkText/LinkText';
import { isAndroid } from '@/core/constants';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator';

/** What the shopper agrees to with messages to the phone. */
export function SmsTerms() {
  const { open } = useNavigator();
  const { smsTerms } = keys.createAccountForm;
  return (
    <LinkText
      links={[
        i18n.string(smsTerms[0]),
        { text: i18n.string(smsTerms[1]), onLinkPress: () => open('/privacy-statement') },
        i18n.string(smsTerms[2]),
        { text: i18n.string(smsTerms[3]), onLinkPress: () => open('/terms-and-conditions') },
        i18n.string(smsTerms[4]),
      ]}
      linkTextStyle={styles.link}
      type={isAndroid ? 'proxima-regular-xs' : 'proxima-regular-2xs'}
    />
  );
}

const styles = StyleSheet.create({ link: { textDecorationLine: 'underline' } });
