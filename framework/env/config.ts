/* The deployment's settings: all URLs, ids, and keys of external services, per region where necessary. */

export type RegionCode = 'CA' | 'EU' | 'GB' | 'JP' | 'US';

export type Regional<T> = Record<RegionCode, T>;

export type ShopStore = {
  baseUrl: string;
  /** The URL of the storefront's GraphQL API. */
  domain: string;
  /** The prefix of the types of Vosk's metaobjects. */
  metaobjectsVoskKey: string;
  storefrontAccessToken: string;
  searchanise: { baseURL: string; apiKey: string };
};

export type DrawingStore = {
  baseUrl: string;
  /** The URL of the storefront's GraphQL API. */
  domain: string;
  storefrontAccessToken: string;
};

export type VoskConfig = {
  /** The URL of the GraphQL API. */
  domain: string;
  headers: { origin: string; 'Corla-Shop-Domain': string; 'Corla-Api-Key': string };
};

type CustomerAccountEntry = {
  oauthClientId: string;
  oauthRedirectUri: string;
  postLogoutRedirectUri?: string;
  scopes?: string[];
};

type WondermentEntry = { accessToken: string; baseUrl: string };

export type EnvConfig = {
  _packageName: string;
  _urlScheme: string;
  _buildType: string;
  _envType: string;
  appCheckDebugToken: string;
  /** The host of published pages. */
  appBuilder: { baseURL: string };
  bluedot: { projectId: string };
  dataSource: {
    vosk: Regional<VoskConfig>;
    shopify: { drawing: Regional<DrawingStore>; shop: Regional<ShopStore> };
    shopifyCustomerAccount: Regional<CustomerAccountEntry>;
    wonderment: { drawing: Regional<WondermentEntry>; shop: Regional<WondermentEntry> };
  };
  /** The content's fonts and images, and the feed's tracking events. */
  engagement: {
    appId: string;
    baseURL: string;
    /** Receives tracking events from the feed. */
    eventsURL: string;
    /** Images from this host are cached on the device. */
    imageHost: string;
  };
  /** The feed's posts and stories. */
  engagementFeeds: { appId: string; baseURL: string };
  corla: { baseUrl: Regional<string> };
  klaviyo: { siteId: Regional<string> };
  dataDog: { clientToken: string; env: string; applicationId: string };
  sentryDSN: string;
};

/** The retailer's web pages that the app opens, by region. A page that a region lacks has an empty URL. */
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
 * The stories that explain a tier's rules to its members. Special programs have their own stories, by the program's
 * handle; those of all other members are listed by region. The inner keys are the tiers' handles.
 */
export type RulesStories = Partial<Record<string, Partial<Record<string, string>>>> &
  Regional<Partial<Record<string, string>>>;

/** The settings in a bundle. Only browsers read those in `browser` at runtime. */
export type Deployment = {
  /** By name. `store`, as in "app store", is the default. */
  envs: { store: EnvConfig; [name: string]: EnvConfig };
  /** Fixed values that depend on the deployment but not on the region. */
  content: {
    /** The domain of all websites of the retailer, including subdomains. */
    webDomain: string;
    /** The contact form of the help desk. */
    helpContactUrl: string;
    imageCdnHost: string;
    drawingEntrySalt: string;
    memberCodeKey: string;
    /** The base URL of the retailer's short links. */
    shortLinkUrl: string;
    rulesStories: RulesStories;
    /** The stories for shoppers without favorites, by the type of clothes that they wear. */
    wishlistStories: Record<'menswear' | 'womenswear' | 'any', string>;
    webPages: WebPages;
    /** The host of the pages for orders placed in the cross-border checkout. */
    crossBorderHost: string;
    returnsPages: Regional<string>;
  };
  browser: {
    envName: string;
    appVersion: string;
    buildNumber: string;
    showDevMenu: boolean;
    /** Set only for the local services, because browsers can't access any other remote configuration. */
    remoteConfigUrl?: string;
    /** The local URLs that replace public ones, by public URL. */
    localUrls: Record<string, string>;
    /** The websites whose product pages open in the app on a phone. */
    sites: string[];
  };
};
