import { Fragment, use } from 'react';
import { View } from 'react-native';
import { useSpecialFeaturesQuery } from '@/backend/loyalty/discounts/queries';
import { canReadFeature } from '@/backend/loyalty/discounts/scopes';
import { getSpecialFeature } from '@/backend/loyalty/discounts/specialFeatures';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { REGION } from '@/core/enums/regions';
import { useLocale } from '@/core/locale/useLocale';
import { logError } from '@/core/logging/console';
import { i18n } from '@/i18n/i18n';
import { isAvailableInRegion } from '@/navigation/linking/webPageTypes';
import { showModal } from '@/navigation/modals/showModal';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { ID_TAB, IDContext } from '@/screens/id/AccountHome/IDContext';
import { LoyaltyInfoModal } from '@/screens/web/LoyaltyInfoModal/LoyaltyInfoModal';
import { createStyles, useStyles } from '@/theme/styles';
import { SignOutButton } from './SignOutButton';
import { LOYALTY_INFO, ORDERS, type SettingsLink, settingsSections } from './settingsLinks';

/** Returns a function that checks whether a link applies to this member. */
function useIsForMember() {
  const { data } = useSpecialFeaturesQuery();
  const { region = REGION.WW } = useLocale() ?? {};
  return ([, path, feature]: SettingsLink): boolean =>
    isAvailableInRegion(path, region) && (!feature || canReadFeature(getSpecialFeature(data, feature).scope));
}

/** The Settings tab of the member's home: links to all settings, and the sign-out button. */
export function SettingsComponent() {
  const { styles } = useStyles(stylesFactory);
  const { push } = useNavigator();
  const { setSelectedIDTab } = use(IDContext);
  const isForMember = useIsForMember();

  const openLink = (path: string) => {
    if (path === LOYALTY_INFO) return void showModal(LoyaltyInfoModal).catch(logError);
    if (path !== ORDERS) return push(path);
    setSelectedIDTab(ID_TAB.history, ['Order']);
  };
  return (
    <View style={styles.page}>
      {settingsSections.map(({ links, title }) => (
        <View key={title}>
          <Text accessibilityRole="header" letterSpacing={1.5} style={styles.title} type="proxima-xl">
            {i18n.string(title)}
          </Text>
          {links.filter(isForMember).map(([titleKey, path], index) => (
            <Fragment key={path}>
              {index > 0 && <View style={styles.separator} />}
              <Pressable
                accessibilityLabel={i18n.string(titleKey)}
                accessibilityRole="button"
                onPress={() => openLink(path)}
                style={styles.row}
              >
                <Text type="georgia-md">{i18n.string(titleKey)}</Text>
              </Pressable>
            </Fragment>
          ))}
          <View style={styles.end} />
        </View>
      ))}
      <SignOutButton />
      <View style={styles.end} />
    </View>
  );
}

const stylesFactory = createStyles(({ separatorPrimary, textSecondary }) => ({
  page: { gap: 18, paddingBottom: 20, paddingHorizontal: 20, paddingTop: 18 },
  title: { marginBottom: 8 },
  row: { justifyContent: 'center', marginLeft: 12, minHeight: 44 },
  separator: { backgroundColor: separatorPrimary, height: 1, marginLeft: 12 },
  end: { backgroundColor: textSecondary, height: 1 },
}));
