import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useTierInfo } from '@/backend/loyalty/tiers/useTierInfo';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { DropdownHeader } from '@/components/ui/DropdownHeader/DropdownHeader';
import { ScreenFooter } from '@/components/ui/ScreenWrapper/ScreenFooter';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { Text } from '@/components/ui/Text/Text';
import { isNewsletterPending, updateEmailMarketingSubscription } from '@/customer/account/profile';
import { useMember } from '@/customer/account/useMember';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { useAction } from '@/navigation/page/useAction';
import { hasMarketingConsent } from '@/records/shop/CustomerAccount';
import {
  cameraPermission,
  locationPermission,
  notificationPermission,
} from '@/state/permissions/permissions';
import { PermissionSwitch } from './PermissionSwitch';
import { SettingSwitch } from './SettingSwitch';

/** The switches for the newsletter and for the app's permissions on this device. */
export default function AppSettings() {
  const { pop } = useNavigator();
  const member = useMember();
  const color = useTierInfo().currentTier?.hex_color ?? undefined;
  const isLoaded = member.status === 'known';
  const isSubscribed = isLoaded && hasMarketingConsent(member.account.emailAddress);
  // Undefined until the member presses the switch, which shows the account's setting until then.
  const [wantsNewsletter, setWantsNewsletter] = useState<boolean>();

  const strings = keys.appSettings;
  const update = useAction(
    'update-newsletter',
    async () => {
      // Only a press on the switch may subscribe a member.
      if (wantsNewsletter === undefined && isSubscribed) return;
      const isWanted = wantsNewsletter ?? false;
      if (isWanted !== isSubscribed || isNewsletterPending())
        await updateEmailMarketingSubscription(isWanted);
    },
    pop,
  );

  return (
    <ScreenWrapper scroll={false} wrapInSafeArea>
      <DropdownHeader onBackPress={pop} title={i18n.string(keys.accountDetails.appSettings)} />
      <ScrollView contentContainerStyle={styles.content}>
        <Text accessibilityRole="header" style={styles.title} type="georgia-xl">
          {i18n.string(keys.accountDetails.appSettings)}
        </Text>
        <PermissionSwitch
          accessor={notificationPermission}
          alertTitle={i18n.string(strings.enablePush)}
          color={color}
          info={i18n.string(strings.notificationsInfo)}
          title={i18n.string(strings.notifications)}
        />
        {isLoaded && (
          <SettingSwitch
            color={color}
            info={i18n.string(strings.newsletterInfo)}
            onValueChange={setWantsNewsletter}
            title={i18n.string(strings.newsletter)}
            value={wantsNewsletter ?? isSubscribed}
          />
        )}
        <PermissionSwitch
          accessor={locationPermission}
          alertTitle={i18n.string(strings.enableLocation)}
          color={color}
          info={i18n.string(strings.locationInfo)}
          title={i18n.string(strings.location)}
        />
        <PermissionSwitch
          accessor={cameraPermission}
          alertTitle={i18n.string(strings.enableCamera)}
          color={color}
          info={i18n.string(strings.cameraInfo)}
          title={i18n.string(strings.camera)}
        />
      </ScrollView>
      <ScreenFooter>
        <CTAButton {...update} text={i18n.string(strings.update)} />
      </ScreenFooter>
    </ScreenWrapper>
  );
}

const styles = StyleSheet.create({
  content: { gap: 18, paddingHorizontal: 20, paddingVertical: 24 },
  title: { marginBottom: 6 },
});
