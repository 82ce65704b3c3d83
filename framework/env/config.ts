/** The deployment record: every address, id and key of the outside services, per region where they are regional. */

export type RegionCode = 'CA' | 'EU' | 'GB' | 'JP' | 'US';

export type Regional<T> = Record<RegionCode, T>;

export type ShopStore = {
  baseUrl: string;
  domain: string;
  metaobjectsVoskKey: string;
  storeCurrencyCode: string;
  storefrontAccessToken: string;
  searchanise: { baseURL: string; apiKey: string };
};

export type DrawingStore = {
  baseUrl: string;
  domain: string;
  storeCode: string;
  storeCurrencyCode: string;
  storefrontAccessToken: string;
};

export type VoskConfig = {
  domain: string;
  headers: { origin: string; 'Corla-Shop-Domain': string; 'Corla-Api-Key': string };
};

type CustomerAccountEntry = {
  oauthClientId: string;
  oauthRedirectUri: string;
  postLogoutRedirectUri?: string;
  scopes?: string[];
};

export type WondermentEntry = { accessToken: string; baseUrl: string };

export type EngagementConfig = { apiKey: string; appId: string; baseURL: string; cacheTTL: number };

export type EnvConfig = {
  _packageName: string;
  _urlScheme: string;
  _buildType: string;
  _envType: string;
  appCheckDebugToken: string;
  /** Where the pages are published that the retailer's staff builds, and where they are tried out. */
  appBuilder: { baseURL: string; testBaseURL: string };
  appleAppId: string;
  bluedot: { projectId: string };
  cmsEnvironment: number;
  cmsPropertyId: number;
  cmsToken: string;
  dataSource: {
    vosk: Regional<VoskConfig>;
    shopify: { drawing: Regional<DrawingStore>; shop: Regional<ShopStore> };
    shopifyCustomerAccount: Regional<CustomerAccountEntry>;
    wonderment: { drawing: Regional<WondermentEntry>; shop: Regional<WondermentEntry> };
  };
  engagement: EngagementConfig & {
    /** Where the feed tells what is seen and pressed in it. */
    eventsURL: string;
    /** Pictures from there are kept on the device. */
    imageHost: string;
    /** Content that is still being worked on. */
    testBaseURL: string;
  };
  engagementFeeds: EngagementConfig;
  engagementLegacy: EngagementConfig;
  corla: { baseUrl: Regional<string> };
  klaviyo: { apiRevision: string; baseURL: string; siteId: Regional<string> };
  dataDog: { clientToken: string; env: string; applicationId: string };
  sentryDSN: string;
  urlScheme: string;
};

/** The retailer's own web pages that the app shows, each with its address in every region; "" where it has none. */
export type WebPages = Record<
  | 'california-privacy-statement'
  | 'contact'
  | 'cookie-policy'
  | 'data-request-form'
  | 'faq'
  | 'locations'
  | 'loyalty-info'
  | 'loyalty-terms'
  | 'nibbet-rewards'
  | 'privacy-statement'
  | 'returns-center'
  | 'returns-exchanges'
  | 'specified-commercial-transactions'
  | 'terms-and-conditions',
  Regional<string>
>;

/**
 * The stories that tell members their rules, by the handle of their tier: those of a special program, by its handle, and
 * everybody else's.
 */
export type RulesStories = Partial<Record<string, Partial<Record<string, string>>>> &
  Record<'japan' | 'world', Partial<Record<string, string>>>;

/** What a bundle is built with: the environment records, and the facts that a browser has no native module for. */
export type Deployment = {
  envs: { store: EnvConfig; [name: string]: EnvConfig };
  /** Fixed texts that the deployment decides and no region changes. */
  content: {
    /** All of the retailer's web sites are on it or below it. */
    webDomain: string;
    /** The help desk's page for whoever wants to write to it. */
    helpContactUrl: string;
    imageCdnHost: string;
    drawingEntrySalt: string;
    memberCodeKey: string;
    /** Where the retailer's short links begin. */
    shortLinkUrl: string;
    rulesStories: RulesStories;
    /** What a shopper without favourites is shown, by the clothes that they wear. */
    wishlistStories: Record<'menswear' | 'womenswear' | 'any', string>;
    webPages: WebPages;
    /** The pages of orders that the cross-border checkout has taken. */
    crossBorderHost: string;
    returnsPages: Regional<string>;
  };
  browser: {
    envName: string;
    appVersion: string;
    buildNumber: string;
    showDevMenu: boolean;
    /** Only the local services have one that a browser can read. */
    remoteConfigUrl?: string;
    /** Addresses that only look public, with the local address that serves each. */
    servedLocally: Record<string, string>;
    /** The web sites whose pages of products a phone opens in the app. */
    sites: string[];
  };
};
