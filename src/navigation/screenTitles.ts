import { g } from '@/core/guards/g';
import { validate } from '@/core/guards/validate';
import { hasOwn } from '@/core/utilities/records';
import { i18n, keys } from '@/i18n/i18n';
import type { WebPageType } from './linking/webPageTypes';

/* The titles that depend on a screen's parameters. */

type GetTitle = (params?: object) => string;

const hasOrderNumber = g.object({
  orderNumber: (value): value is string | number => ['string', 'number'].includes(typeof value),
});

/** Returns "Order 1001", or "Order" until the number is known. */
export const getOrderTitle: GetTitle = (params) =>
  `${i18n.string(keys.myOrders.order)} ${validate(params, hasOrderNumber)?.orderNumber ?? ''}`.trim();

const hasTitle = g.object({ title: g.string() });

/** For screens whose title is a parameter. */
export const getPageTitle =
  (fallbackKey?: string): GetTitle =>
  (params) =>
    validate(params, hasTitle)?.title ?? (fallbackKey ? i18n.string(fallbackKey) : '');

const webPages: Record<WebPageType, Exclude<keyof typeof keys.screenTitles, 'tabs'>> = {
  'california-privacy-statement': 'californiaPrivacyStatement',
  'cookie-policy': 'cookiePolicy',
  contact: 'contactUs',
  'data-request-form': 'dataRequestForm',
  faq: 'faq',
  locations: 'locations',
  'loyalty-info': 'corlaLoyaltyProgram',
  'loyalty-terms': 'loyaltyTerms',
  'privacy-statement': 'privacyStatement',
  'returns-center': 'returnsCenter',
  'returns-exchanges': 'returnsExchanges',
  'specified-commercial-transactions': 'specifiedCommercialTransactions',
  'terms-and-conditions': 'termsAndConditions',
  'nibbet-rewards': 'nibbetRewards',
};

/** Returns the name of a web page's screen in crash reports. */
export const getWebPageLabel = (type: WebPageType): string =>
  type === 'loyalty-info' ? 'LOYALTYINFO' : webPages[type].toUpperCase();

const hasType = g.object({ type: g.string() });

/** Returns the title of one of the retailer's web pages. */
export const getWebPageTitle: GetTitle = (params) => {
  const type = validate(params, hasType)?.type;
  if (type === undefined) return i18n.string(keys.screenTitles.id);
  return hasOwn(webPages, type) ? i18n.string(keys.screenTitles[webPages[type]]) : '';
};
