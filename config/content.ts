/*
 * Turns a deployment's flat settings into the nested content record of the app, such as its story
 * ids and web addresses. Each value is read through the `get` function that the caller passes in,
 * and all are read at once when the record is created. Helpers build the settings' names from a
 * region or an infix, so a search for a full name may not find its use here.
 */
import type { Deployment, RegionCode, RulesStories, WebPages } from '@framework/env/config';
import { type GetSetting, mapRegions } from './settings';

/**
 * The part of a setting's name between `RULES_STORY` and the tier. The empty one selects the
 * general stories.
 */
type SettingInfix = '' | '_JP' | '_FRIENDS_AND_FAMILY' | '_FRIENDS_OF_THE_BRAND';

/** Returns the stories with the rules of each tier's membership. The black tier has none. */
function createRulesStories(get: GetSetting): RulesStories {
  // For example, the infix `_JP` reads `RULES_STORY_JP_LINEN` for the linen tier.
  const perTier = (infix: SettingInfix) => ({
    tier__linen: get(`RULES_STORY${infix}_LINEN`),
    tier__indigo: get(`RULES_STORY${infix}_INDIGO`),
    tier__ember: get(`RULES_STORY${infix}_EMBER`),
  });
  // Employees have one story for all regions, Japan included. The two special programs below get
  // no employee entry.
  const employees = { tier__employee: get('RULES_STORY_EMPLOYEE') };
  // Shared as the same object by four regions, so a change to one region's stories in place would
  // change the others too.
  const defaultStories = { ...perTier(''), ...employees };
  return {
    CA: defaultStories,
    EU: defaultStories,
    GB: defaultStories,
    JP: { ...perTier('_JP'), ...employees },
    US: defaultStories,
    special_program__friends_and_family: perTier('_FRIENDS_AND_FAMILY'),
    special_program__friends_of_the_brand: perTier('_FRIENDS_OF_THE_BRAND'),
  };
}

/** Returns the URLs of the retailer's own web pages in each region. */
function createWebPages(get: GetSetting): WebPages {
  // Takes the handle first and the region later, so that the result can be given to `mapRegions`.
  // The setting must not end with a slash, since one is added here.
  const getPageUrl = (handle: string) => (region: RegionCode) =>
    `${get(`WEBSITE_URL_${region}`)}/pages/${handle}`;
  // Suits only pages that have the same handle on every region's site. Pages with addresses of
  // their own read separate settings below.
  const inAllRegions = (handle: string) => mapRegions(getPageUrl(handle));
  const helpPage = get('HELP_CONTACT_URL');
  // Calls the inner function directly, since this page is needed for Japan alone.
  const japaneseTerms = getPageUrl('specified-commercial-transactions')('JP');
  // The keys are page names that differ from the handles in places: `loyalty-info` leads to the
  // handle `Corla-loyalty-program`, and `loyalty-terms` gives every region the page of the US
  // site.
  return {
    'california-privacy-statement': inAllRegions('california-privacy-statement'),
    'cookie-policy': inAllRegions('cookie-policy'),
    contact: { CA: helpPage, EU: helpPage, GB: helpPage, JP: getPageUrl('contact')('JP'), US: helpPage },
    'data-request-form': mapRegions(() => get('DATA_REQUEST_URL')),
    faq: mapRegions((region) => get(`FAQ_URL_${region}`)),
    locations: inAllRegions('locations'),
    'loyalty-info': inAllRegions('Corla-loyalty-program'),
    'loyalty-terms': mapRegions(() => getPageUrl('loyalty-terms')('US')),
    'privacy-statement': inAllRegions('privacy-statement'),
    'returns-center': mapRegions((region) => get(`RETURNS_CENTER_URL_${region}`)),
    'returns-exchanges': mapRegions((region) => get(`RETURNS_POLICY_URL_${region}`)),
    'specified-commercial-transactions': { CA: '', EU: '', GB: '', JP: japaneseTerms, US: '' },
    'terms-and-conditions': inAllRegions('terms-and-conditions'),
    'nibbet-rewards': mapRegions(() => get('DESSERT_REWARDS_URL')),
  };
}

/** Creates the app's fixed values from a deployment's settings. */
export const createContent = (get: GetSetting): Deployment['content'] => ({
  webDomain: get('WEB_DOMAIN'),
  helpContactUrl: get('HELP_CONTACT_URL'),
  imageCdnHost: get('IMAGE_CDN_HOST'),
  drawingEntrySalt: get('DRAWING_ENTRY_SALT'),
  memberCodeKey: get('MEMBER_CODE_KEY'),
  shortLinkUrl: get('SHORT_LINK_URL'),
  rulesStories: createRulesStories(get),
  wishlistStories: {
    menswear: get('WISHLIST_STORY_M'),
    womenswear: get('WISHLIST_STORY_F'),
    any: get('WISHLIST_STORY_NONE'),
  },
  webPages: createWebPages(get),
  crossBorderHost: get('CROSS_BORDER_HOST'),
  // North America has a separate portal.
  returnsPages: {
    CA: `${get('RETURNS_PORTAL_URL_CA')}/`,
    EU: `${get('WEBSITE_URL_EU')}/pages/returns`,
    GB: `${get('WEBSITE_URL_GB')}/pages/returns`,
    JP: `${get('WEBSITE_URL_JP')}/pages/returns`,
    US: `${get('RETURNS_PORTAL_URL_US')}/`,
  },
});
