import type { Regional, RegionCode, WebPages } from '@framework/env/config';
import { type GetSetting, regional } from './settings';

/** Returns the URLs of the retailer's own web pages in each region. */
export function createWebPages(get: GetSetting): WebPages {
  const onSite = (handle: string) => (region: RegionCode) =>
    `${get(`WEBSITE_URL_${region}`)}/pages/${handle}`;
  const shopPage = (handle: string) => regional(onSite(handle));
  const helpDesk = get('HELP_CONTACT_URL');
  const requests = get('DATA_REQUEST_URL');
  const rewards = get('DESSERT_REWARDS_URL');
  const terms = onSite('loyalty-terms')('US');
  const japaneseLaw = onSite('specified-commercial-transactions')('JP');
  return {
    'california-privacy-statement': shopPage('california-privacy-statement'),
    'cookie-policy': shopPage('cookie-policy'),
    contact: { CA: helpDesk, EU: helpDesk, GB: helpDesk, JP: onSite('contact')('JP'), US: helpDesk },
    'data-request-form': { CA: requests, EU: requests, GB: requests, JP: requests, US: requests },
    faq: regional((region) => get(`FAQ_URL_${region}`)),
    locations: shopPage('locations'),
    'loyalty-info': shopPage('Corla-loyalty-program'),
    'loyalty-terms': { CA: terms, EU: terms, GB: terms, JP: terms, US: terms },
    'privacy-statement': shopPage('privacy-statement'),
    'returns-center': regional((region) => get(`RETURNS_CENTER_URL_${region}`)),
    'returns-exchanges': regional((region) => get(`RETURNS_POLICY_URL_${region}`)),
    'specified-commercial-transactions': { CA: '', EU: '', GB: '', JP: japaneseLaw, US: '' },
    'terms-and-conditions': shopPage('terms-and-conditions'),
    'nibbet-rewards': { CA: rewards, EU: rewards, GB: rewards, JP: rewards, US: rewards },
  };
}

/** Returns the URLs of the pages for returns. North America has a separate portal. */
export const createReturnsPages = (get: GetSetting): Regional<string> => ({
  CA: `${get('RETURNS_PORTAL_URL_CA')}/`,
  EU: `${get('WEBSITE_URL_EU')}/pages/returns`,
  GB: `${get('WEBSITE_URL_GB')}/pages/returns`,
  JP: `${get('WEBSITE_URL_JP')}/pages/returns`,
  US: `${get('RETURNS_PORTAL_URL_US')}/`,
});
