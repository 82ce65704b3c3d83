import { g } from '@/core/guards/g';
import { validate } from '@/core/guards/validate';
import { hasOwn } from '@/core/utilities/records';
import { i18n, keys } from '@/i18n/i18n';
import type { WebPageType } from './linking/webPageTypes';
import { type RouteOptions, withTopBarTitle } from './screenOptions';

const titles: Record<
  WebPageType,
  keyof typeof keys.screenTitles & (keyof typeof keys.screenIds | 'corlaLoyaltyProgram')
> = {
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

/** Returns the name of a page's screen in crash reports. */
export function getWebPageLabel(type: WebPageType): string {
  const name = titles[type] === 'corlaLoyaltyProgram' ? 'loyaltyInfo' : titles[type];
  return i18n.string(keys.screenIds[name]);
}

const hasType = g.object({ type: g.string() });

/** The header of the retailer's web pages, titled by the page type in the route. */
export const getCorlaWebViewOptions: RouteOptions = ({ route }) => {
  const type = validate(route.params, hasType)?.type;
  if (type === undefined) return withTopBarTitle(i18n.string(keys.screenTitles.id));
  return withTopBarTitle(hasOwn(titles, type) ? i18n.string(keys.screenTitles[titles[type]]) : '');
};
