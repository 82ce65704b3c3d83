import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { MenuRow } from '../MenuRow';

const { addressBook, appSettings, myPreferences, personalDetails } = keys.accountDetails;

const rows = [
  [personalDetails, '/account/personal-details'],
  [addressBook, '/account/address-book'],
  [myPreferences, '/account/my-preferences'],
  [appSettings, '/account/app-settings'],
] as const;

export default function AccountDetails() {
  const { open } = useNavigator();
  return (
    <ScreenWrapper scroll={false} showTopDivider>
      {rows.map(([key, path]) => (
        <MenuRow key={path} onPress={() => open(path)} title={i18n.string(key)} />
      ))}
    </ScreenWrapper>
  );
}
