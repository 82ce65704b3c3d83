/*
 * Lists the member's settings in titled sections, built from one static table of title keys and
 * paths. Before drawing, a section's links pass through a filter that weighs the region and, for
 * links that name one, a feature of the loyalty program. A press then goes one of three ways: a
 * modal, a switch of tab inside the member's home through `IDContext`, or a push onto the stack.
 * The component therefore has to be rendered under a provider whose `setSelectedIDTab` really
 * changes the tab.
 */
import { Fragment, use } from 'react';
import { View } from 'react-native';
import { useSpecialFeaturesQuery } from '@/backend/loyalty/discounts/queries';
import { canReadFeature, getSpecialFeature } from '@/backend/loyalty/discounts/specialFeatures';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { REGION } from '@/core/enums/regions';
import { useLocale } from '@/core/locale/useLocale';
import { logError } from '@/core/logging/console';
import { i18n, keys } from '@/i18n/i18n';
import { isAvailableInRegion } from '@/navigation/linking/webPageTypes';
import { showModal } from '@/navigation/modals/showModal';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { ID_TAB, IDContext } from '@/screens/id/AccountHome/IDContext';
import { LoyaltyInfoModal } from '@/screens/web/CorlaWebView/CorlaWebViewModal';
import { createStyles, useStyles } from '@/theme/styles';
import { SignOutButton } from './SignOutButton';

/**
 * These are translation keys, not texts. `i18n.string` turns them into words during rendering, so
 * nothing is translated while the module loads.
 */
const { links, sections } = keys.id_v2.settings;

/** A link with a `feature` is only for members who have that feature of the loyalty program. */
type SettingsLink = readonly [title: string, path: string, feature?: 'BUDDY' | 'DISCOUNT'];

/** Used instead of a path for the loyalty program's page, which opens as a modal. */
const LOYALTY_INFO = 'LoyaltyInfoModal';
/** Opens in the History tab of the member's home. */
const ORDERS = '/account/orders';

/**
 * The order here is the order on screen. A section's title and a link's path also serve as React
 * keys, so titles have to differ from one another, and so do the paths within a section. A section
 * whose links are all filtered out would still show its title and closing line.
 */
const settingsSections: readonly { title: string; links: readonly SettingsLink[] }[] = [
  {
    title: sections.loyalty,
    links: [
      [links.orders, ORDERS],
      [links.earlyAccess, '/id/earlyAccess'],
      [links.appIcons, '/id/myicons'],
      [links.content, '/id/exclusiveContent'],
      [links.linkAccounts, '/id/linkAccounts'],
      [links.loyaltyFaq, LOYALTY_INFO],
      [links.manageFriendsAndFamily, '/account/friendsAndFamily', 'BUDDY'],
      [links.discountBenefits, '/account/discountBenefits', 'DISCOUNT'],
    ],
  },
  {
    title: sections.settings,
    links: [
      [links.shoppingPreferences, '/account/my-preferences'],
      [links.favorites, '/account/favorites'],
      [links.appSettings, '/account/app-settings'],
      [links.region, '/account/region'],
    ],
  },
  {
    title: sections.accountDetails,
    links: [
      [links.personalDetails, '/account/personal-details'],
      [links.currency, '/account/currency'],
      [links.addressBook, '/account/address-book'],
    ],
  },
  {
    title: sections.support,
    links: [
      [links.faq, '/faq'],
      [links.returnsAndExchanges, '/returns-exchanges'],
      [links.contactUs, '/contact'],
      [links.privacyStatement, '/privacy-statement'],
      [links.californiaPrivacyStatement, '/california-privacy-statement'],
      [links.cookiePolicy, '/cookie-policy'],
      [links.termsAndConditions, '/terms-and-conditions'],
      [links.dataRequestForm, '/data-request-form'],
      [links.specifiedCommercialTransactions, '/specified-commercial-transactions'],
    ],
  },
];

/** Returns a function that checks whether a link applies to this member. */
function useIsForMember() {
  // `data` goes on unchecked, so `getSpecialFeature` decides what a member without loaded features
  // gets.
  const { data } = useSpecialFeaturesQuery();
  // The worldwide region stands in both when there is no locale and when the locale has an
  // undefined region.
  const { region = REGION.WW } = useLocale() ?? {};
  // The region is tested first, for the modal's marker and the orders path too. A row of two
  // entries, such as the orders, needs nothing more. The `BUDDY` row has a third entry, so it must
  // also have a scope that `canReadFeature` accepts.
  return ([, path, feature]: SettingsLink): boolean =>
    isAvailableInRegion(path, region) && (!feature || canReadFeature(getSpecialFeature(data, feature).scope));
}

/** The Settings tab of the member's home: links to all settings, and the sign-out button. */
export function SettingsComponent() {
  const { styles } = useStyles(stylesFactory);
  const { push } = useNavigator();
  const { setSelectedIDTab } = use(IDContext);
  // The hook runs once here, and the plain function it returns can then be used inside the loops
  // below, where a hook could not be called.
  const isForMember = useIsForMember();

  // The two special values have to be caught before `push`, as neither is meant to be pushed as a
  // path.
  const openLink = (path: string) => {
    // `void` drops the promise, since nothing waits for the modal to close. A rejection is logged
    // instead of going unhandled.
    if (path === LOYALTY_INFO) return void showModal(LoyaltyInfoModal).catch(logError);
    if (path !== ORDERS) return push(path);
    // The orders are part of the screen that is already open, so this selects its History tab, and
    // the stack stays as it is.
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

/**
 * `row` and `separator` share the left margin of 12, so the thin lines start where the texts do,
 * while `end` spans the full width of the section. `minHeight` lets a row grow past 44 when its
 * text needs more room.
 */
const stylesFactory = createStyles(({ separatorPrimary, textSecondary }) => ({
  page: { gap: 18, paddingBottom: 20, paddingHorizontal: 20, paddingTop: 18 },
  title: { marginBottom: 8 },
  row: { justifyContent: 'center', marginLeft: 12, minHeight: 44 },
  separator: { backgroundColor: separatorPrimary, height: 1, marginLeft: 12 },
  end: { backgroundColor: textSecondary, height: 1 },
}));
