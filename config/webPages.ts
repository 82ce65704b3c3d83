import type { Regional, WebPages } from '@framework/env/config';
import { type GetSetting, regional } from './settings';

/** The addresses of the retailer's own web pages in each region. */
export function createWebPages(get: GetSetting): WebPages {
  const shopPage = (handle: string) =>
    regional((region) => `${get(`WEBSITE_URL_${region}`)}/pages/${handle}`);
  const everywhere = (address: string) => regional(() => address);
  const none = regional(() => '');
  return {
    'california-privacy-statement': shopPage('california-privacy-statement'),
    'cookie-policy': shopPage('cookie-policy'),
    contact: { ...everywhere(get('HELP_CONTACT_URL')), JP: shopPage('contact').JP },
    'data-request-form': everywhere(get('DATA_REQUEST_URL')),
    faq: regional((region) => get(`FAQ_URL_${region}`)),
    locations: shopPage('locations'),
    'loyalty-info': shopPage('Corla-loyalty-program'),
    'loyalty-terms': everywhere(shopPage('loyalty-terms').US),
    'privacy-statement': shopPage('privacy-statement'),
    'returns-center': regional((region) => get(`RETURNS_CENTER_URL_${region}`)),
    'returns-exchanges': regional((region) => get(`RETURNS_POLICY_URL_${region}`)),
    'specified-commercial-transactions': { ...none, JP: shopPage('specified-commercial-transactions').JP },
    'terms-and-conditions': shopPage('terms-and-conditions'),
    'nibbet-rewards': everywhere(get('DESSERT_REWARDS_URL')),
  };
}

/** The addresses of the pages for returns. North America has a portal of its own. */
export const createReturnsPages = (get: GetSetting): Regional<string> => ({
  ...regional((region) => `${get(`WEBSITE_URL_${region}`)}/pages/returns`),
  CA: `${get('RETURNS_PORTAL_URL_CA')}/`,
  US: `${get('RETURNS_PORTAL_URL_US')}/`,
});
