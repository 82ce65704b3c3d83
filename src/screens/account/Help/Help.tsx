import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { REGION } from '@/core/enums/regions';
import { useLocale } from '@/core/locale/useLocale';
import { i18n, keys } from '@/i18n/i18n';
import { isAvailableInRegion } from '@/navigation/linking/webPageTypes';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { MenuRow } from '../MenuRow';

const pages = [
  ['faq', '/faq'],
  ['returnsExchanges', '/returns-exchanges'],
  ['contactUs', '/contact'],
  ['privacyStatement', '/privacy-statement'],
  ['californiaPrivacyStatement', '/california-privacy-statement'],
  ['cookiePolicy', '/cookie-policy'],
  ['termsAndConditions', '/terms-and-conditions'],
  ['dataRequestForm', '/data-request-form'],
  ['specifiedCommercialTransactions', '/specified-commercial-transactions'],
] as const;

export default function Help() {
  const { open } = useNavigator();
  const { region = REGION.WW } = useLocale() ?? {};
  return (
    <ScreenWrapper showTopDivider>
      {pages
        .filter(([, path]) => isAvailableInRegion(path, region))
        .map(([name, path]) => (
          <MenuRow key={name} onPress={() => open(path)} title={i18n.string(keys.screenTitles[name])} />
        ))}
    </ScreenWrapper>
  );
}
