/**
 * The remote configuration's values until the first fetch: switches and lists that can change for installed apps.
 */
export const remoteConfigDefaults = {
  app_check_enforced: false,
  discounts_enabled: false,
  /** For early access. Not used yet. */
  ea_subcollection_navigation_enabled: false,
  /** Whether simultaneous requests of the same query share one response. */
  mutex_enabled: false,
  remote_config_fetched: false,
  /** The ids of the devices that Datadog monitors, as JSON. */
  rum_whitelist: '[]',
  sentry_exceptions_blacklist: '[]',
  show_pip_subcollections_carousel: false,
  wishlist_enabled: false,
};

export type RemoteConfigRecord = typeof remoteConfigDefaults;
