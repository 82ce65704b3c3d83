import { keys } from '@/i18n/i18n';

const { links, sections } = keys.id_v2.settings;

/** A link with a `feature` is only for members who have that feature of the loyalty program. */
export type SettingsLink = readonly [title: string, path: string, feature?: 'BUDDY' | 'DISCOUNT'];

/** Used instead of a path for the loyalty program's page, which opens as a modal. */
export const LOYALTY_INFO = 'LoyaltyInfoModal';
/** Opens in the History tab of the member's home. */
export const ORDERS = '/account/orders';

export const settingsSections: readonly { title: string; links: readonly SettingsLink[] }[] = [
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
