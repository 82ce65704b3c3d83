/** The remote configuration's values and their types: switches and lists that can change for installed apps. */
export const REMOTE_CONFIG = {
  app_check_enforced: 'boolean',
  discounts_enabled: 'boolean',
  /** For early access. Not used yet. */
  ea_subcollection_navigation_enabled: 'boolean',
  /** Whether simultaneous requests of the same query share one response. */
  mutex_enabled: 'boolean',
  remote_config_fetched: 'boolean',
  /** The ids of the devices that Datadog monitors, as JSON. */
  rum_whitelist: 'string',
  sentry_exceptions_blacklist: 'string',
  show_pip_subcollections_carousel: 'boolean',
  wishlist_enabled: 'boolean',
} as const;

type Kinds = { boolean: boolean; string: string };

export type RemoteConfigRecord = {
  -readonly [K in keyof typeof REMOTE_CONFIG]: Kinds[(typeof REMOTE_CONFIG)[K]];
};

/** The values until the first fetch. */
export const remoteConfigDefaults: RemoteConfigRecord = {
  app_check_enforced: false,
  discounts_enabled: false,
  ea_subcollection_navigation_enabled: false,
  mutex_enabled: false,
  remote_config_fetched: false,
  rum_whitelist: '[]',
  sentry_exceptions_blacklist: '[]',
  show_pip_subcollections_carousel: false,
  wishlist_enabled: false,
};
