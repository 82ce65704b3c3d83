import type { Regional, RegionCode, WebPages } from '@framework/env/config';
import { type GetSetting, mapRegions } from './settings';

/** Returns the URLs of the retailer's own web pages in each region. */
export function createWebPages(get: GetSetting): WebPages {
  const getPageUrl = (handle: string) => (region: RegionCode) =>
    `${get(`WEBSITE_URL_${region}`)}/pages/${handle}`;
  const inAllRegions = (handle: string) => mapRegions(getPageUrl(handle));
  const helpPage = get('HELP_CONTACT_URL');
  const dataRequestForm = get('DATA_REQUEST_URL');
  const rewards = get('DESSERT_REWARDS_URL');
  const terms = getPageUrl('loyalty-terms')('US');
  const japaneseTerms = getPageUrl('specified-commercial-transactions')('JP');
  return {
    'california-privacy-statement': inAllRegions('california-privacy-statement'),
    'cookie-policy': inAllRegions('cookie-policy'),
    contact: { CA: helpPage, EU: helpPage, GB: helpPage, JP: getPageUrl('contact')('JP'), US: helpPage },
    'data-request-form': {
      CA: dataRequestForm,
      EU: dataRequestForm,
      GB: dataRequestForm,
      JP: dataRequestForm,
      US: dataRequestForm,
    },
    faq: mapRegions((region) => get(`FAQ_URL_${region}`)),
    locations: inAllRegions('locations'),
    'loyalty-info': inAllRegions('Corla-loyalty-program'),
    'loyalty-terms': { CA: terms, EU: terms, GB: terms, JP: terms, US: terms },
    'privacy-statement': inAllRegions('privacy-statement'),
    'returns-center': mapRegions((region) => get(`RETURNS_CENTER_URL_${region}`)),
    'returns-exchanges': mapRegions((region) => get(`RETURNS_POLICY_URL_${region}`)),
    'specified-commercial-transactions': { CA: '', EU: '', GB: '', JP: japaneseTerms, US: '' },
    'terms-and-conditions': inAllRegions('terms-and-conditions'),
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
